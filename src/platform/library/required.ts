/** Returns the value, or throws an error that names what is missing. */
export function required<Value>(value: Value | null | undefined, what: string): Value {
  if (value == null) throw new Error(`${what} not found`);
  return value;
}
