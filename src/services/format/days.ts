import { dayjs, t, type DateInput } from '@/i18n';

type MaybeDate = DateInput | null | undefined;

const CHAT_OPENS_AT = 9;
const CHAT_CLOSES_AT = 18;

/** Calendar days from today, whatever the hours; never below 0. */
export function getDaysLeftBeforeDate(date: DateInput): number;
export function getDaysLeftBeforeDate(date: MaybeDate): number | null;
export function getDaysLeftBeforeDate(date: MaybeDate) {
  if (date == null) return null;
  return Math.max(0, dayjs(date).startOf('day').diff(dayjs().startOf('day'), 'day'));
}

/** "in 5 days" or, short, "5 days"; "tomorrow"; "today". */
export function getDaysLeft(days?: number | string | null, short = false): string {
  if (days == null) return '';
  if (Number(days) > 1) return short ? `${days} ${t('days')}` : `${t('in')} ${days} ${t('days')}`;
  return t(days === 1 ? 'tomorrow' : 'today');
}

/** "2 hrs 5 mins", "1 hour", "45 mins". */
export function getHoursLeftBeforeDate(date: DateInput): string;
export function getHoursLeftBeforeDate(date: MaybeDate): string | null;
export function getHoursLeftBeforeDate(date: MaybeDate) {
  if (date == null) return null;
  const minutes = Math.max(0, dayjs(date).diff(dayjs(), 'minute'));
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  const hoursText = `${hours} ${t(hours === 1 ? 'hour' : 'time.hrs')}`;
  const restText = `${rest} ${t(rest === 1 ? 'time.min' : 'time.mins')}`;
  if (hours === 0) return restText;
  return rest === 0 ? hoursText : `${hoursText} ${restText}`;
}

/** The instant in the phone's time zone and the app's language. */
const getRenewalMomentDate = (date: DateInput) => dayjs(date);

export function getRenewalDate(date: DateInput, format?: string): string;
export function getRenewalDate(date: MaybeDate, format?: string): string | null;
export function getRenewalDate(date: MaybeDate, format = 'D MMMM YYYY') {
  return date == null ? null : getRenewalMomentDate(date).format(format);
}

export const isPastDate = (date: MaybeDate) => Boolean(date) && dayjs(date).isBefore(dayjs());

/** Whether live chat is closed, by the phone's clock. */
export function isDisabledHours() {
  const now = dayjs();
  const todayAt = (hour: number) => now.hour(hour).minute(0).second(0);
  return !(now.isAfter(todayAt(CHAT_OPENS_AT)) && now.isBefore(todayAt(CHAT_CLOSES_AT)));
}
