/** The texts and other entries of one language, in sections. A dotted key is the path to an entry. */
export type TranslationTable = Readonly<Record<string, unknown>>;

export const isSection = (entry: unknown): entry is TranslationTable =>
  typeof entry === 'object' && entry !== null && !Array.isArray(entry);

type EntryRule = (local: unknown, incoming: unknown, name: string) => unknown;

/** Merges two sections into a new one. The incoming section is from outside, so it may contain "__proto__" or null. */
function mergeSections(local: TranslationTable, incoming: TranslationTable, rule: EntryRule): TranslationTable {
  const merged = { ...local };
  for (const [name, entry] of Object.entries(incoming)) {
    if (name === '__proto__' || entry == null) continue;
    merged[name] = rule(Object.hasOwn(local, name) ? local[name] : undefined, entry, name);
  }
  return merged;
}

const overrideRule: EntryRule = (local, override) =>
  isSection(override) ? mergeOverrides(isSection(local) ? local : {}, override) : override;

/** Merges a theme's texts into a table. Sections are merged, and any other entry of the theme replaces the table's. */
export const mergeOverrides = (table: TranslationTable, overrides: TranslationTable) =>
  mergeSections(table, overrides, overrideRule);

function mergeLists(local: readonly unknown[], remote: readonly unknown[]) {
  const merged = [...local];
  remote.forEach((entry, position) => {
    if (entry != null) merged[position] = labelRule(local[position], entry, String(position));
  });
  // A null beyond the end of the local list leaves a gap, which this removes.
  return merged.filter(entry => entry !== undefined);
}

const labelRule: EntryRule = (local, remote, name) => {
  if (local && typeof local !== typeof remote) {
    console.info(
      `Traduction conflict for key[${name}]: remote ${JSON.stringify(remote)}, local ${JSON.stringify(local)}`,
    );
    return local;
  }
  if (Array.isArray(remote)) return mergeLists(Array.isArray(local) ? local : [], remote);
  return isSection(remote) ? mergeLabels(isSection(local) ? local : {}, remote) : remote;
};

/** Merges a label file into a table. Its entry replaces the table's if that one is empty or of the same type. */
export const mergeLabels = (table: TranslationTable, labels: TranslationTable) =>
  mergeSections(table, labels, labelRule);
