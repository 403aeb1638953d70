export type Fields = Record<string, unknown>;

/** Thrown to answer a request with this status and a short text. */
export class HttpError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}

export const badRequest = (message: string) => new HttpError(400, message);

export function found<Value>(value: Value | undefined, what: string): Value {
  if (value === undefined) throw new HttpError(404, `Unknown ${what}`);
  return value;
}

/** Checks one value that came from outside. The error message calls it `name`. */
export type Reader<Value> = (value: unknown, name: string) => Value;

const reader =
  <Value>(kind: string, fits: (value: unknown) => value is Value): Reader<Value> =>
  (value, name) => {
    if (!fits(value)) throw badRequest(`${name} must be ${kind}`);
    return value;
  };

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const record = reader('an object', isRecord);
export const text = reader('a text', value => typeof value === 'string');
export const number = reader('a number', value => typeof value === 'number');
export const flag = reader('true or false', value => typeof value === 'boolean');
export const anything: Reader<unknown> = value => value;

/** Identifiers are texts, but the app sends the number 0 for a record that doesn't exist yet. */
export const identifier: Reader<string> = (value, name) =>
  typeof value === 'number' ? String(value) : text(value, name);

export const oneOf = <const Choice extends string>(...choices: Choice[]) =>
  reader(`one of ${choices.join(', ')}`, (value): value is Choice => choices.some(choice => choice === value));

export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value, name) =>
    value == null ? undefined : read(value, name);

export const listOf =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  (value, name) => {
    if (!Array.isArray(value)) throw badRequest(`${name} must be a list`);
    return value.map((entry, index) => read(entry, `${name}[${index}]`));
  };

/** Reads the named fields of an object and ignores the others. */
export const shape =
  <Shape extends Fields>(readers: { [Key in keyof Shape]: Reader<Shape[Key]> }): Reader<Shape> =>
  (value, name) => {
    const fields = record(value, name);
    const entries = Object.entries<Reader<unknown>>(readers).map(([key, read]) => [
      key,
      read(fields[key], `${name}.${key}`),
    ]);
    return Object.fromEntries(entries);
  };

/** Reads characteristics as the platform keeps them: every value as text, and none without a value. */
export const characteristics: Reader<Record<string, string>> = (value, name) =>
  Object.fromEntries(
    Object.entries(record(value, name))
      .filter(([, entry]) => entry !== null)
      .map(([key, entry]) => [key, typeof entry === 'object' ? JSON.stringify(entry) : String(entry)]),
  );

export const readBody = <Shape extends Fields>(
  request: { body: unknown },
  readers: { [Key in keyof Shape]: Reader<Shape[Key]> },
) => shape<Shape>(readers)(request.body, 'body');

export const pathParameter = (request: { params: unknown }, name: string) =>
  text(record(request.params, 'path')[name], name);

export const queryParameter = (request: { query: unknown }, name: string) =>
  optional(text)(record(request.query, 'query')[name], name);

/**
 * Reads the query parameter `filters`: percent-encoded JSON, or "a=1;b=2". Don't decode it like a form, which would
 * turn "+" into a blank.
 */
export function readFilters({ url }: { url: string }): Fields {
  const written = /[?&]filters=([^&]*)/.exec(url)?.[1];
  if (!written) return {};
  try {
    const decoded = decodeURIComponent(written);
    if (!/^\w+=/.test(decoded)) return record(JSON.parse(decoded), 'filters');
    return Object.fromEntries(decoded.split(';').map(pair => pair.split(/=(.*)/s)));
  } catch {
    throw badRequest('filters are unreadable');
  }
}
