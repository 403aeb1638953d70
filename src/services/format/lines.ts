import { t } from '@/i18n';

import { formatPhone } from './digits';

/** Returns the customer's name for a line, or a name by its place among her lines, such as "Line 2". */
export const lineName = (alias: string | undefined, index: number) => alias || `${t('line')} ${index + 1}`;

/** Returns a line's phone number as pages show it: "+60 19 876 5432". */
export const lineNumber = (number: string | null | undefined) => formatPhone(number, true, '1');
