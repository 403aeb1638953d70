import type { Dated } from '../records';

const MILLIS_PER_DAY = 86_400_000;

export const daysToMillis = (days = 1): number => days * MILLIS_PER_DAY;

/** An end of 0 is no end. */
export const hasEnded = ({ endDateTime }: Dated, instant: number): boolean => !!endDateTime && endDateTime <= instant;

export function isAvailableForDate(record: Dated, instant: number): boolean {
  return record.startDateTime !== undefined && (record.startDateTime ?? 0) <= instant && !hasEnded(record, instant);
}

export const findAvailable = <Item extends Dated>(
  records: readonly Item[] | null | undefined,
  instant = Date.now(),
): Item | undefined => records?.find(record => isAvailableForDate(record, instant));

/** Whole days, without sign. */
export function daysBetweenDates(first: Date | number, second: Date | number): number {
  return Math.round(Math.abs(first.valueOf() - second.valueOf()) / MILLIS_PER_DAY);
}
