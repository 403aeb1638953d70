import { dayjs, type TextKey } from '@/i18n';
import { platformNow } from '@/platform';

/** In the order in which the grid shows them, row by row. */
export const PERIOD_KEYS = ['today', '30days', 'yesterday', '90days', '7days', 'custom'] as const;

export type PeriodKey = (typeof PERIOD_KEYS)[number];

export interface StatementPeriod {
  readonly key: PeriodKey;
  readonly start: number;
  readonly end: number;
}

/** Days in the device's time zone, as "YYYY-MM-DD". The end is undefined until the customer's second tap. */
export interface DayRange {
  readonly startDate: string;
  readonly endDate?: string;
}

const DAYS_BACK: Record<PeriodKey, number> = {
  today: 0,
  yesterday: 1,
  '7days': 6,
  '30days': 29,
  '90days': 89,
  custom: 0,
};
const CALENDAR_DAYS_BACK = 90;

export const labelOf = (key: PeriodKey): TextKey => `Dashboard.Payments.${key}`;

const dayOf = (time: number | dayjs.Dayjs) => dayjs(time).format('YYYY-MM-DD');

export function presetPeriod(key: PeriodKey, now = platformNow()): StatementPeriod {
  const firstDay = dayjs(now).subtract(DAYS_BACK[key], 'day');
  return {
    key,
    start: firstDay.startOf('day').valueOf(),
    end: key === 'yesterday' ? firstDay.endOf('day').valueOf() : now,
  };
}

export function customPeriod({ startDate, endDate }: DayRange, now = platformNow()): StatementPeriod {
  // Unlike `new Date`, dayjs reads a date without a time in the device's time zone.
  const end = endDate && endDate !== dayOf(now) ? dayjs(endDate).endOf('day').valueOf() : now;
  return { key: 'custom', start: dayjs(startDate).valueOf(), end };
}

export const rangeOf = ({ start, end }: StatementPeriod): DayRange => ({
  startDate: dayOf(start),
  endDate: dayOf(end),
});

/** The first and the last day that the calendar offers. */
export const calendarBounds = (now = platformNow()) => ({
  minDate: dayOf(dayjs(now).subtract(CALENDAR_DAYS_BACK, 'day')),
  maxDate: dayOf(now),
});

/** The first tap starts a range and the second one completes it. The second day may be the earlier one. */
export function afterTap({ startDate, endDate }: DayRange, day: string): DayRange {
  if (endDate) return { startDate: day };
  return day < startDate ? { startDate: day, endDate: startDate } : { startDate, endDate: day };
}

export function daysOf({ startDate, endDate = startDate }: DayRange) {
  const days: string[] = [];
  for (let day = startDate; day <= endDate; day = dayOf(dayjs(day).add(1, 'day'))) days.push(day);
  return days;
}

/** Formats a time for `getEmailStatement`. */
export const requestTime = (time: number) => dayjs(time).format('DD/MM/YYYY HH:mm:ss.SSS');
