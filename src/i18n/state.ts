import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { tellPageLanguage } from '@/device/browser/pageLanguage';
import { device } from '@/device/phone/device';

import { dayjs } from './dates';
import { Dictionary, FALLBACK_LANGUAGE, type Tables } from './Dictionary';
import { mergeLabels, mergeOverrides, type TranslationTable } from './merge';
import { notifyTextsChanged } from './revision';
import { tableLoaders } from './tables';
import { en } from './tables/en';

/** The language itself where it is on offer, else the first that is. */
export const offeredLanguage = (code: unknown): string =>
  AppConfig.locales.find(locale => locale === code) ?? AppConfig.locales[0] ?? FALLBACK_LANGUAGE;

/** The built-in tables that have come so far. */
const builtInTables = new Map<string, TranslationTable>([[FALLBACK_LANGUAGE, en]]);

const themed = (table: TranslationTable, language: string) =>
  mergeOverrides(table, currentTheme.translations[language] ?? {});

const themedTables = (): Tables =>
  Object.fromEntries([...builtInTables].map(([language, table]) => [language, themed(table, language)]));

const deviceLanguage = device.languageTag()?.split(/[_-]/)[0];

let dictionary = new Dictionary(themedTables(), offeredLanguage(deviceLanguage));
dayjs.locale(dictionary.language);
tellPageLanguage(dictionary.language);

export const currentDictionary = () => dictionary;

function replaceDictionary(tables: Tables, language = dictionary.language) {
  dictionary = new Dictionary(tables, language);
  notifyTextsChanged();
}

/** Fetches a language's table, unless it is there. Never fails: English stands in, and the next call tries again. */
export async function loadLanguage(code: unknown = dictionary.language) {
  const language = offeredLanguage(code);
  if (builtInTables.has(language)) return;
  const table = await tableLoaders[language]?.().catch((error: unknown) =>
    console.info(`The texts of "${language}" could not be loaded`, error),
  );
  if (!table || builtInTables.has(language)) return;
  builtInTables.set(language, table);
  // A table brings its language's dates with it.
  dayjs.locale(dictionary.language);
  // Label files may have come first.
  const { tables } = dictionary;
  replaceDictionary({ ...tables, [language]: mergeLabels(themed(table, language), tables[language] ?? {}) });
}

/** Sets the language of texts and dates together. Only the store does this, so that its slice always agrees. */
export function applyLanguage(code: unknown) {
  const language = offeredLanguage(code);
  dayjs.locale(language);
  tellPageLanguage(language);
  replaceDictionary(dictionary.tables, language);
  void loadLanguage(language);
}

/** Starts again from the built-in tables and the current theme's wording. Remote labels are gone until fetched anew. */
export function rebuildTables() {
  replaceDictionary(themedTables());
}

export function mergeTranslation(remote: TranslationTable, language: string) {
  const { tables } = dictionary;
  replaceDictionary({ ...tables, [language]: mergeLabels(tables[language] ?? {}, remote) });
}
