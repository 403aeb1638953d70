import { platformNow } from '../clock';
import type { Dated } from '../records';

const SECOND = 1000;
const MILLIS_PER_DAY = 86_400_000;

export const daysToMillis = (days = 1): number => days * MILLIS_PER_DAY;

/** The platform's time is known only to the second, so any moment within the present second counts as reached. */
const isReached = (moment: number, instant: number) => moment < instant + SECOND;

/** An `endDateTime` of 0 means that the record has no end. */
export const hasEnded = ({ endDateTime }: Dated, instant = platformNow()): boolean =>
  !!endDateTime && isReached(endDateTime, instant);

export function isAvailableForDate(record: Dated, instant = platformNow()): boolean {
  const { startDateTime } = record;
  return startDateTime !== undefined && isReached(startDateTime ?? 0, instant) && !hasEnded(record, instant);
}

export const findAvailable = <Item extends Dated>(
  records: readonly Item[] | null | undefined,
  instant = platformNow(),
): Item | undefined => records?.find(record => isAvailableForDate(record, instant));
