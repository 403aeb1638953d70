import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { device } from '@/device/device';

import { dayjs } from './dates';
import { Dictionary, FALLBACK_LANGUAGE, type Tables } from './Dictionary';
import { mergeLabels, mergeOverrides, type TranslationTable } from './merge';
import { notifyTextsChanged } from './revision';
import { builtInTables } from './tables';

/** The language itself where it is on offer, else the first that is. */
export const offeredLanguage = (code: unknown): string =>
  AppConfig.locales.find(locale => locale === code) ?? AppConfig.locales[0] ?? FALLBACK_LANGUAGE;

function themedTables(): Tables {
  const offered = Object.entries(builtInTables).filter(([code]) => offeredLanguage(code) === code);
  return Object.fromEntries(
    offered.map(([code, table]) => [code, mergeOverrides(table, currentTheme.translations[code] ?? {})]),
  );
}

const deviceLanguage = device.languageTag()?.split(/[_-]/)[0];

let dictionary = new Dictionary(themedTables(), offeredLanguage(deviceLanguage));
dayjs.locale(dictionary.language);

export const currentDictionary = () => dictionary;

function replaceDictionary(tables: Tables, language = dictionary.language) {
  dictionary = new Dictionary(tables, language);
  notifyTextsChanged();
}

/** Sets the language of texts and dates together. Only the store does this, so that its slice always agrees. */
export function applyLanguage(code: unknown) {
  const language = offeredLanguage(code);
  dayjs.locale(language);
  replaceDictionary(dictionary.tables, language);
}

/** Starts again from the built-in tables and the current theme's wording. Remote labels are gone until fetched anew. */
export function rebuildTables() {
  replaceDictionary(themedTables());
}

export function mergeTranslation(remote: TranslationTable, language: string) {
  const { tables } = dictionary;
  replaceDictionary({ ...tables, [language]: mergeLabels(tables[language] ?? {}, remote) });
}
