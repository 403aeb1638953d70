import type { TextValues } from './keys';
import { isSection, type TranslationTable } from './merge';

export type Tables = Readonly<Record<string, TranslationTable>>;

/** Values that every text can use without its caller passing them. Each is worked out only when a text contains it. */
export type DefaultValues = ReadonlyMap<string, () => string>;

export const FALLBACK_LANGUAGE = 'en';

const PLACEHOLDER = /\{\{(\w+)\}\}/g;

export const missingTranslation = (key: string) => `NO TRANSLATION: ${key}`;

/**
 * Whether an entry has this name as a key of its own. Some keys are made from codes of the platform, so "constructor"
 * or the "length" of a list must not match.
 */
const holds = (entry: unknown, name: string): entry is TranslationTable =>
  typeof entry === 'object' && entry !== null && Object.prototype.propertyIsEnumerable.call(entry, name);

const walk = (table: unknown, key: string) =>
  key.split('.').reduce((entry, name) => (holds(entry, name) ? entry[name] : undefined), table);

function pluralForm(entry: unknown, count: TextValues[string]) {
  if (count == null || !isSection(entry)) return entry;
  return entry[Number(count) === 1 ? 'one' : 'other'] ?? entry;
}

/**
 * Reads the texts of one language from a set of tables. The tables of a dictionary never change: for new tables, make a
 * new dictionary.
 */
export class Dictionary {
  private readonly found = new Map<string, unknown>();

  constructor(
    readonly tables: Tables,
    readonly language: string,
  ) {}

  /** Returns the entry at the key, or the English one if the language has none. */
  find(key: string): unknown {
    let entry = this.found.get(key);
    if (entry === undefined) {
      entry = walk(this.tables[this.language], key) ?? walk(this.tables[FALLBACK_LANGUAGE], key);
      if (entry !== undefined) this.found.set(key, entry);
    }
    return entry;
  }

  /** Returns a text with its placeholders filled, and any other entry as it is stored. */
  translate(key: string, values?: TextValues, defaults?: DefaultValues): unknown {
    const entry = pluralForm(this.find(key), values?.count) ?? missingTranslation(key);
    if (typeof entry !== 'string' || !entry.includes('{{')) return entry;
    return entry.replace(PLACEHOLDER, (_, name: string) => {
      const given = holds(values, name) ? values[name] : undefined;
      return String(given ?? defaults?.get(name)?.() ?? '');
    });
  }
}
