/**
 * Groups items by key. The groups are in the order in which their keys first appear, but whole numbers come first, as
 * in every plain object.
 */
export function groupBy<Item>(items: readonly Item[], keyOf: (item: Item) => string): Record<string, Item[]> {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return Object.fromEntries(groups);
}

export function mapValues<From, To>(
  record: Readonly<Record<string, From>>,
  change: (value: From, key: string) => To,
): Record<string, To> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));
}

export function filterEntries<Value>(
  record: Readonly<Record<string, Value>>,
  keep: (value: Value, key: string) => boolean,
): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).filter(([key, value]) => keep(value, key)));
}

/** Compares by character codes, so that the order is the same in every language. */
export function compareText(first: string, second: string): number {
  if (first === second) return 0;
  return first < second ? -1 : 1;
}

export function sortKeys<Value>(record: Readonly<Record<string, Value>>): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).sort(([first], [second]) => compareText(first, second)));
}

export const sumOf = <Item>(items: readonly Item[], amountOf: (item: Item) => number): number =>
  items.reduce((sum, item) => sum + amountOf(item), 0);

/**
 * Returns a function that finds the first item with a key. The first search of a list builds an index, so that later
 * ones are fast. A list is indexed again if its length has changed, as a builder may still be filling it.
 */
function indexedSearch<Item>(keyOf: (item: Item) => string) {
  const indexes = new WeakMap<readonly Item[], { length: number; positions: Map<string, number> }>();

  return <Found extends Item>(items: readonly Found[], key: string): Found | undefined => {
    let index = indexes.get(items);
    if (index?.length !== items.length) {
      const positions = new Map<string, number>();
      items.forEach((item, position) => {
        if (!positions.has(keyOf(item))) positions.set(keyOf(item), position);
      });
      index = { length: items.length, positions };
      indexes.set(items, index);
    }
    const position = index.positions.get(key);
    return position === undefined ? undefined : items[position];
  };
}

export const findByName = indexedSearch<{ readonly name: string }>(item => item.name);
export const findByOuid = indexedSearch<{ readonly ouid: string }>(item => item.ouid);
