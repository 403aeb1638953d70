import dayjs from 'dayjs';
import 'dayjs/locale/ms';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

/** The date library with its plugins. It uses the same language as the texts. */
export { dayjs };

export type DateInput = number | string | Date;

const TOKENS: Readonly<Record<string, string>> = {
  '%d': 'DD',
  '%m': 'MM',
  '%Y': 'YYYY',
  '%y': 'YY',
  '%b': 'MMM',
  '%B': 'MMMM',
};

/** Formats a date by a pattern from the translation tables, such as "%d/%m/%Y". */
export function formatByPattern(date: DateInput, pattern: string) {
  const day = dayjs(date);
  return pattern.replace(/%\w/g, mark => (TOKENS[mark] ? day.format(TOKENS[mark]) : mark));
}
