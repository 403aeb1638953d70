import { dayjs, t, type DateInput } from '@/i18n';
import { daysUntil, operatorDay, operatorHour, platformNow } from '@/platform';

type MaybeDate = DateInput | null | undefined;

/** The hour at which live chat opens. It is still closed during the first second. */
const CHAT_OPENS_AT = 9 + 1 / 3600;
const CHAT_CLOSES_AT = 18;

const momentOf = (date: DateInput) => new Date(date).getTime();

/** Returns the number of calendar days from the operator's today to a date. Never below 0. */
export function getDaysLeftBeforeDate(date: DateInput): number;
export function getDaysLeftBeforeDate(date: MaybeDate): number | null;
export function getDaysLeftBeforeDate(date: MaybeDate) {
  return date == null ? null : Math.max(0, daysUntil(momentOf(date)));
}

/** Does the same with the phone's calendar, for a date that is shown with a time of day. */
export const phoneDaysLeft = (date: DateInput) =>
  Math.max(0, dayjs(date).startOf('day').diff(dayjs(platformNow()).startOf('day'), 'day'));

/** Returns "in 5 days" (or "5 days" if `short`), "tomorrow" or "today". */
export function getDaysLeft(days?: number | string | null, short = false): string {
  if (days == null) return '';
  if (Number(days) > 1) return short ? `${days} ${t('days')}` : `${t('in')} ${days} ${t('days')}`;
  return t(days === 1 ? 'tomorrow' : 'today');
}

/** Returns the time until a date, such as "2 hrs 5 mins", "1 hour" or "45 mins". */
export function getHoursLeftBeforeDate(date: DateInput): string;
export function getHoursLeftBeforeDate(date: MaybeDate): string | null;
export function getHoursLeftBeforeDate(date: MaybeDate) {
  if (date == null) return null;
  const minutes = Math.max(0, dayjs(date).diff(platformNow(), 'minute'));
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  const hoursText = `${hours} ${t(hours === 1 ? 'hour' : 'time.hrs')}`;
  const restText = `${rest} ${t(rest === 1 ? 'time.min' : 'time.mins')}`;
  if (hours === 0) return restText;
  return rest === 0 ? hoursText : `${hoursText} ${restText}`;
}

/** Writes a date as it is on the operator's calendar, in the app's language. */
export function getRenewalDate(date: DateInput, format?: string): string;
export function getRenewalDate(date: MaybeDate, format?: string): string | null;
export function getRenewalDate(date: MaybeDate, format = 'D MMMM YYYY') {
  if (date == null) return null;
  const day = new Date(operatorDay(momentOf(date)));
  // The library writes dates in the phone's time zone. Noon exists there on every day, even when the clocks change.
  return dayjs(new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate(), 12)).format(format);
}

/** Whether live chat is closed. */
export function isDisabledHours() {
  const hour = operatorHour();
  return hour < CHAT_OPENS_AT || hour >= CHAT_CLOSES_AT;
}
