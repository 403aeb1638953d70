import type { TranslationTable } from '../merge';
import { en } from './en';

/**
 * Loads each language except English, which is always there because it replaces the texts that another language lacks.
 */
export const tableLoaders: Record<string, () => Promise<TranslationTable>> = {
  ms: async () => (await import('./ms')).ms,
  es: async () => (await import('./es')).es,
  ar: async () => (await import('./ar')).ar,
};

/** The name of each language in that language, for use before its table is loaded. */
export const languageNames = { en: en.locale, es: 'Español', ar: 'العربية', ms: 'Bahasa Malaysia' };
