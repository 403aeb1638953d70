import { dayjs } from '@/i18n';
import { platformNow, type PlatformNotification } from '@/platform';

/** Returns the entries of the last `months` calendar months. An entry without a date counts as new. */
export function createdWithin<Entry extends PlatformNotification>(months: number, entries: readonly Entry[]) {
  const bound = dayjs(platformNow()).subtract(months, 'month').valueOf();
  return entries.filter(({ dateTimeCreate }) => (dateTimeCreate ?? Infinity) > bound);
}
