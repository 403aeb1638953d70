import { dayjs } from '@/i18n';
import { platformNow, type PlatformNotification } from '@/platform';

/** Keeps what was created within the last calendar months. An entry without a date counts as new. */
export function createdWithin<Entry extends PlatformNotification>(months: number, entries: readonly Entry[]) {
  const bound = dayjs(platformNow()).subtract(months, 'month').valueOf();
  return entries.filter(({ dateTimeCreate }) => (dateTimeCreate ?? Infinity) > bound);
}
