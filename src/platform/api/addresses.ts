/** Epoch milliseconds. */
export interface Period {
  readonly begin: number;
  readonly end: number;
}

function segment(argument: string | number) {
  // However they are escaped, these two climb the path.
  if (argument === '.' || argument === '..') throw new Error(`"${argument}" can't be part of a path`);
  return encodeURIComponent(argument);
}

/** A path in which each argument is one segment, whatever was typed or scanned. */
export const path = (fixed: TemplateStringsArray, ...args: (string | number)[]) =>
  String.raw(fixed, ...args.map(segment));

// The platform reads filters in three forms; which one an endpoint takes is part of its contract.
// Fields without a value are left out, and a filter without fields is no query at all.

type Filter = Readonly<Record<string, unknown>>;

function jsonQuery(filter: Filter | undefined, escape: (json: string) => string) {
  const json = JSON.stringify(filter ?? {});
  return json === '{}' ? '' : `?filters=${escape(json)}`;
}

/** JSON that keeps its colons and commas. */
export const uriFilter = (filter?: Filter) =>
  jsonQuery(filter, json => encodeURI(json).replace(/[#&+]/g, encodeURIComponent));

/** JSON escaped as one component. */
export const componentFilter = (filter?: Filter) => jsonQuery(filter, encodeURIComponent);

/** Plain pairs, joined by ";". */
export function pairsFilter(filter: Readonly<Record<string, string | number | null | undefined>>) {
  const pairs = Object.entries(filter).flatMap(([name, value]) =>
    value == null ? [] : [`${name}=${encodeURIComponent(value)}`],
  );
  return pairs.length > 0 ? `?filters=${pairs.join(';')}` : '';
}

/** The period, where both its ends are set and neither is 0. */
export const whenBothSet = ({ begin, end }: Partial<Period> = {}) => (begin && end ? { begin, end } : undefined);
