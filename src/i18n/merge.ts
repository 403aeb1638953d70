/** One language's texts and data entries, nested; a dotted key names a path through it. */
export type TranslationTable = Readonly<Record<string, unknown>>;

export const isSection = (entry: unknown): entry is TranslationTable =>
  typeof entry === 'object' && entry !== null && !Array.isArray(entry);

type EntryRule = (local: unknown, incoming: unknown, name: string) => unknown;

/** Makes a new section and leaves both as they are. What comes in may be hostile, or hold null by accident. */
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

/** A theme's wording: sections are merged, anything else of the theme wins whole. */
export const mergeOverrides = (table: TranslationTable, overrides: TranslationTable) =>
  mergeSections(table, overrides, overrideRule);

function mergeLists(local: readonly unknown[], remote: readonly unknown[]) {
  const merged = [...local];
  remote.forEach((entry, position) => {
    if (entry != null) merged[position] = labelRule(local[position], entry, String(position));
  });
  // A null past the local list's end leaves a gap.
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

/** A label file: it wins wherever it is of the same kind as the local entry, or that is empty. */
export const mergeLabels = (table: TranslationTable, labels: TranslationTable) =>
  mergeSections(table, labels, labelRule);
