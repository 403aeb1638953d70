/** Epoch milliseconds. */
export interface Period {
  readonly begin: number;
  readonly end: number;
}

function segment(argument: string | number) {
  // Even when escaped, these two count as steps within the path, not as names.
  if (argument === '.' || argument === '..') throw new Error(`"${argument}" can't be part of a path`);
  return encodeURIComponent(argument);
}

/** Builds a path in which each argument is one segment, even if the customer typed or scanned a "/" in it. */
export const path = (fixed: TemplateStringsArray, ...args: (string | number)[]) =>
  String.raw(fixed, ...args.map(segment));

// The platform reads filters in three forms, and each endpoint accepts only one of them. Fields without a value are
// left out. If no field is left, the query is empty.

type Filter = Readonly<Record<string, unknown>>;

function jsonQuery(filter: Filter | undefined, escape: (json: string) => string) {
  const json = JSON.stringify(filter ?? {});
  return json === '{}' ? '' : `?filters=${escape(json)}`;
}

/** Writes the filter as JSON, with its colons and commas unescaped. */
export const uriFilter = (filter?: Filter) =>
  jsonQuery(filter, json => encodeURI(json).replace(/[#&+]/g, encodeURIComponent));

/** Writes the filter as JSON, and escapes all of it. */
export const componentFilter = (filter?: Filter) => jsonQuery(filter, encodeURIComponent);

/** Writes the filter as `name=value` pairs, joined by ";". */
export function pairsFilter(filter: Readonly<Record<string, string | number | null | undefined>>) {
  const pairs = Object.entries(filter).flatMap(([name, value]) =>
    value == null ? [] : [`${name}=${encodeURIComponent(value)}`],
  );
  return pairs.length > 0 ? `?filters=${pairs.join(';')}` : '';
}

/** Returns the period, or undefined if one of its ends is missing or 0. */
export const whenBothSet = ({ begin, end }: Partial<Period> = {}) => (begin && end ? { begin, end } : undefined);
