import { t } from '@/i18n';

import { formatPhone } from './digits';

/** What the customer calls a line, or else its place among them: "Line 2". */
export const lineName = (alias: string | undefined, index: number) => alias || `${t('line')} ${index + 1}`;

/** A line's number as pages show it: "+60 19 876 5432". */
export const lineNumber = (number: string | null | undefined) => formatPhone(number, true, '1');
