import type { TranslationTable } from '../merge';
import { en } from './en';

/** English is always there, since it stands in for whatever another language lacks. The others come when they are used. */
export const tableLoaders: Record<string, () => Promise<TranslationTable>> = {
  ms: async () => (await import('./ms')).ms,
  es: async () => (await import('./es')).es,
  ar: async () => (await import('./ar')).ar,
};

/** Each language's name for itself, which is needed without its table. */
export const languageNames = { en: en.locale, es: 'Español', ar: 'العربية', ms: 'Bahasa Malaysia' };
