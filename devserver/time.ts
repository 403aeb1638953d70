export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
export const BILLING_CYCLE = 30 * DAY;

/**
 * Returns the date of a moment in the operator's time zone (UTC+8) as midnight in UTC. Birth dates are stored this way.
 */
export const calendarDayOf = (moment: number) => Math.floor((moment + 8 * HOUR) / DAY) * DAY;

/** Hours, days or years from a moment: "-3d" is three days ago, "+2h" in two hours, "-30y" thirty years ago today. */
export type Offset = `${'+' | '-'}${number}${'h' | 'd' | 'y'}`;

export function momentsFrom(now: number) {
  return (offset: Offset): number => {
    const count = parseFloat(offset);
    if (offset.endsWith('y')) return new Date(now).setFullYear(new Date(now).getFullYear() + count);
    return now + count * (offset.endsWith('h') ? HOUR : DAY);
  };
}

export const isInForce = ({ endDateTime }: { endDateTime?: number | null }, now = Date.now()) =>
  endDateTime == null || endDateTime > now;
