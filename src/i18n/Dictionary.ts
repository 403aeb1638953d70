import type { TextValues } from './keys';
import { isSection, type TranslationTable } from './merge';

export type Tables = Readonly<Record<string, TranslationTable>>;

/** What every text may name without its caller passing it. Asked only when a text does. */
export type DefaultValues = ReadonlyMap<string, () => string>;

export const FALLBACK_LANGUAGE = 'en';

const PLACEHOLDER = /\{\{(\w+)\}\}/g;

export const missingTranslation = (key: string) => `NO TRANSLATION: ${key}`;

/** Keys are made from codes that come from outside, so "constructor" and a list's "length" must find nothing. */
const holds = (entry: unknown, name: string): entry is TranslationTable =>
  typeof entry === 'object' && entry !== null && Object.prototype.propertyIsEnumerable.call(entry, name);

const walk = (table: unknown, key: string) =>
  key.split('.').reduce((entry, name) => (holds(entry, name) ? entry[name] : undefined), table);

function pluralForm(entry: unknown, count: TextValues[string]) {
  if (count == null || !isSection(entry)) return entry;
  return entry[Number(count) === 1 ? 'one' : 'other'] ?? entry;
}

/** One language as it reads from a set of tables that never changes: new tables make a new dictionary. */
export class Dictionary {
  private readonly found = new Map<string, unknown>();

  constructor(
    readonly tables: Tables,
    readonly language: string,
  ) {}

  /** What is stored at the key, in English if the language lacks it. */
  find(key: string): unknown {
    let entry = this.found.get(key);
    if (entry === undefined) {
      entry = walk(this.tables[this.language], key) ?? walk(this.tables[FALLBACK_LANGUAGE], key);
      if (entry !== undefined) this.found.set(key, entry);
    }
    return entry;
  }

  /** A text with its placeholders filled; anything else as it is stored. */
  translate(key: string, values?: TextValues, defaults?: DefaultValues): unknown {
    const entry = pluralForm(this.find(key), values?.count) ?? missingTranslation(key);
    if (typeof entry !== 'string' || !entry.includes('{{')) return entry;
    return entry.replace(PLACEHOLDER, (_, name: string) => {
      const given = holds(values, name) ? values[name] : undefined;
      return String(given ?? defaults?.get(name)?.() ?? '');
    });
  }
}
