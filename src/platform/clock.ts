import { AppConfig } from '@/config';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How far the platform's clock is ahead of the phone's, in milliseconds, and when the app learned that. */
let ahead = 0;
let learnedAt = -Infinity;

/**
 * Learns the platform's time from the "Date" header of an answer that has just arrived. The header has whole seconds,
 * and the answer took time to arrive, so it is always a little behind. The largest difference within a minute is
 * therefore the most exact. After a minute any difference counts, as the phone's clock may have been corrected.
 */
export function learnPlatformTime(date: string | null) {
  const now = Date.now();
  const difference = Date.parse(date ?? '') - now;
  if (Number.isNaN(difference) || (difference <= ahead && now - learnedAt < MINUTE)) return;
  ahead = difference;
  learnedAt = now;
}

/**
 * Returns the platform's time, for the start and end of its records and for the dates in orders. It may be a second
 * behind, but never ahead. Until the first answer, and in a browser that may not read the "Date" header, it is the
 * phone's time.
 *
 * It is never earlier than the last answer from which the app learned the time. Otherwise somebody with the unlocked
 * phone could set its clock back, an old identity check would count as recent, and the number could move to another SIM.
 */
export const platformNow = () => Math.max(Date.now(), learnedAt) + ahead;

const operatorTime = (moment: number) => moment + AppConfig.utcOffset * HOUR;

/**
 * Returns the day of a moment in the operator's time zone, today by default. A day is given as its midnight in UTC,
 * like the platform's birth dates.
 */
export const operatorDay = (moment = platformNow()) => Math.floor(operatorTime(moment) / DAY) * DAY;

/** Returns the days from today to the day of a moment, in the operator's time zone. Past days are negative. */
export const daysUntil = (moment: number) => (operatorDay(moment) - operatorDay()) / DAY;

/** Returns the hours since midnight in the operator's time zone: 12.75 is a quarter to one. */
export function operatorHour() {
  const now = platformNow();
  return (operatorTime(now) - operatorDay(now)) / HOUR;
}
