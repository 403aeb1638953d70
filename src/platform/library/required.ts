/** A record without which an operation can't go on. The error names it. */
export function required<Value>(value: Value | null | undefined, what: string): Value {
  if (value == null) throw new Error(`${what} not found`);
  return value;
}
