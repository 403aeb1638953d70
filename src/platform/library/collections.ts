/** Groups come as met, except that whole numbers come first, as the keys of any plain object do. */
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

/** By character codes, so that the order is the same in every language. */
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
 * A search for the first item with a key that doesn't walk the list each time: each list is indexed at its first
 * search. Lists are read-only; the length is compared for the sake of one that a builder is still filling.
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
