import { AppConfig } from '@/config';

import { formatByPattern, type DateInput } from './dates';
import { Dictionary, missingTranslation, type DefaultValues } from './Dictionary';
import type { DataAt, DataKey, LabelKey, TextKey, TextValues } from './keys';
import { writePrice, type PriceFormat } from './price';
import { currentDictionary } from './state';
import { languageNames } from './tables';

const defaultValues: DefaultValues = new Map([
  ['brand', () => AppConfig.brand],
  ['country', () => String(currentDictionary().translate(`countries.${AppConfig.country}`))],
]);

/**
 * Returns the text in the current language, with its placeholders filled. Callers needn't pass `brand` and `country`.
 */
export function t(key: TextKey | LabelKey, values?: TextValues): string;
/** Returns a section, a list, a number or a flag as it is stored. */
export function t<Key extends DataKey>(key: Key): DataAt<Key>;
export function t(key: string, values?: TextValues): unknown {
  return currentDictionary().translate(key, values, defaultValues);
}

/** Whether there is an entry at the key, even an empty text. Call it first for a key that is made from a code. */
export const has = (key: string): key is TextKey => currentDictionary().find(key) !== undefined;

/** Formats an amount in ringgit, not in cents: "RM 5", "RM 1,000.50". */
export function toPrice(amount: number, options?: Partial<PriceFormat>) {
  return writePrice(amount, {
    unit: AppConfig.currency,
    format: t('prices.currency.format'),
    separator: t('prices.currency.separator'),
    delimiter: t('prices.currency.delimiter'),
    sign_first: t('prices.currency.sign_first'),
    precision: Number.isInteger(amount) ? 0 : 2,
    ...options,
  });
}

const names: Readonly<Record<string, string>> = languageNames;

export const translator = {
  t,
  has,
  toPrice,
  missingTranslation,

  get locale() {
    return currentDictionary().language;
  },

  get translations() {
    return currentDictionary().tables;
  },

  rtl: () => translator.translations[translator.locale]?.rtl === true,

  getLocales: (): readonly string[] => AppConfig.locales,

  /** Returns the name of a language in that language. */
  translateLocale: (code: string) => names[code] ?? code,

  /** Like `t`, without the default values. */
  translate: (key: TextKey, values?: TextValues) => String(currentDictionary().translate(key, values)),

  translationForLocale: (key: TextKey, language = currentDictionary().language) =>
    String(new Dictionary(currentDictionary().tables, language).translate(key)),

  /** Formats a date by the pattern at this key. */
  l: (key: 'date.formats.short', date: DateInput) => formatByPattern(date, t(key)),
};
