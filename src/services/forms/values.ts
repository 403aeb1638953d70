import type { FormErrors } from './types';

/** A record or a list: a form's values may hold both. */
const hasEntries = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

export const valueAt = (values: unknown, name: string): unknown =>
  name.split('.').reduce((inner, key) => (hasEntries(inner) ? inner[key] : undefined), values);

export function withValueAt(values: unknown, name: string, value: unknown): object {
  const [key = name, ...rest] = name.split('.');
  const record = hasEntries(values) ? values : {};
  return { ...record, [key]: rest.length > 0 ? withValueAt(record[key], rest.join('.'), value) : value };
}

/** A field that was filled and emptied again is the same as one that never had a value. */
export function sameValues(a: unknown, b: unknown): boolean {
  if ((a ?? '') === (b ?? '')) return true;
  if (a instanceof Date || b instanceof Date) return Number(a) === Number(b);
  const left = a ?? {};
  const right = b ?? {};
  return (
    hasEntries(left) &&
    hasEntries(right) &&
    Object.keys({ ...left, ...right }).every(key => sameValues(left[key], right[key]))
  );
}

function messagesOf(result: object, prefix = ''): [name: string, message: string][] {
  return Object.entries(result).flatMap(([key, message]: [string, unknown]): [string, string][] => {
    if (hasEntries(message)) return messagesOf(message, `${prefix}${key}.`);
    return typeof message === 'string' && message ? [[prefix + key, message]] : [];
  });
}

export function toFormErrors(result: object = {}): FormErrors {
  const { formError, ...fields } = Object.fromEntries(messagesOf(result));
  return { error: formError, fields };
}

export const hasErrors = ({ error, fields }: FormErrors) => Boolean(error) || Object.keys(fields).length > 0;
