import { AppConfig } from '@/config';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** By how much the platform's clock is ahead of the phone's, and when that was learned. */
let ahead = 0;
let learnedAt = -Infinity;

/**
 * Takes the "Date" of an answer that has just come. That leaves out the milliseconds and the answer's way, so it is never
 * too late a time, and the largest difference of a minute is the truest. Later the phone's clock may have been put right.
 */
export function learnPlatformTime(date: string | null) {
  const now = Date.now();
  const difference = Date.parse(date ?? '') - now;
  if (Number.isNaN(difference) || (difference <= ahead && now - learnedAt < MINUTE)) return;
  ahead = difference;
  learnedAt = now;
}

/**
 * What time it is at the platform, to the whole second and never too late: for the start and the end of its records,
 * and for what an order says. Until the first answer, and where a browser may not read its date, it is the phone's time.
 */
export const platformNow = () => Date.now() + ahead;

const operatorTime = (moment: number) => moment + AppConfig.utcOffset * HOUR;

/** The operator's day of a moment, today by default. A day is its midnight in UTC, as in the platform's birth dates. */
export const operatorDay = (moment = platformNow()) => Math.floor(operatorTime(moment) / DAY) * DAY;

/** How many days lie between the operator's today and the day of a moment. Those before today are negative. */
export const daysUntil = (moment: number) => (operatorDay(moment) - operatorDay()) / DAY;

/** Hours since the operator's last midnight: 12.75 is a quarter to one. */
export function operatorHour() {
  const now = platformNow();
  return (operatorTime(now) - operatorDay(now)) / HOUR;
}
