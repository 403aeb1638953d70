import { en } from './en';
import { ms } from './ms';

/** The tables that ship with the app. Spanish and Arabic join them on the day that an environment offers them. */
export const builtInTables = { en, ms };

/** Each language's name for itself, also of those whose table doesn't ship. */
export const languageNames = { en: en.locale, es: 'Español', ar: 'العربية', ms: ms.locale };
