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

/** Returns the language if the app offers it, else the first language that it offers. */
export const offeredLanguage = (code: unknown): string =>
  AppConfig.locales.find(locale => locale === code) ?? AppConfig.locales[0] ?? FALLBACK_LANGUAGE;

/** The built-in tables that have been loaded so far. */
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

/**
 * Loads a language's table, unless it is loaded already. This never throws: if it fails, the app shows English, and the
 * next call tries again.
 */
export async function loadLanguage(code: unknown = dictionary.language) {
  const language = offeredLanguage(code);
  if (builtInTables.has(language)) return;
  const table = await tableLoaders[language]?.().catch((error: unknown) =>
    console.info(`The texts of "${language}" could not be loaded`, error),
  );
  if (!table || builtInTables.has(language)) return;
  builtInTables.set(language, table);
  // The module of a table also loads the language's dates.
  dayjs.locale(dictionary.language);
  // The label files may have been loaded before this table, so merge them into it.
  const { tables } = dictionary;
  replaceDictionary({ ...tables, [language]: mergeLabels(themed(table, language), tables[language] ?? {}) });
}

/**
 * Sets the language of texts and dates. Only the store calls this, so that the language in the store is always the
 * current one.
 */
export function applyLanguage(code: unknown) {
  const language = offeredLanguage(code);
  dayjs.locale(language);
  tellPageLanguage(language);
  replaceDictionary(dictionary.tables, language);
  void loadLanguage(language);
}

/**
 * Rebuilds the tables from the built-in texts and the current theme's. The texts of label files are gone until they are
 * loaded again.
 */
export function rebuildTables() {
  replaceDictionary(themedTables());
}

export function mergeTranslation(remote: TranslationTable, language: string) {
  const { tables } = dictionary;
  replaceDictionary({ ...tables, [language]: mergeLabels(tables[language] ?? {}, remote) });
}
