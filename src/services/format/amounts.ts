import { withoutSpaces } from './texts';

type Amount = number | string | null | undefined;

const numberOf = (amount: Amount) => (Number.isFinite(Number(amount)) ? Number(amount) : 0);

/**
 * Replaces the decimal comma in a typed amount, and removes spaces. In some regions a phone's number pad has a comma and
 * no point.
 */
export const withDecimalPoint = (amount: string) => withoutSpaces(amount).replace(/[,٫]/g, '.');

/** Converts ringgit to whole cents and rounds halves up. In spite of its name it multiplies. */
export function formatCentsToUnit(amount: Amount) {
  // In binary fractions, 1.005 × 100 is slightly less than 100.5.
  return Math.round(Number((numberOf(amount) * 100).toFixed(6)));
}

/** Rounds ringgit to 5 sen, as for cash payments. Returns two decimals. */
export function roundedAmount(amount: Amount): string | 0 {
  if (!amount) return 0;
  return ((Math.round(formatCentsToUnit(amount) / 5) * 5) / 100).toFixed(2);
}

export const formatLoyaltyPoints = (points: Amount) =>
  String(Math.trunc(numberOf(points))).replace(/\B(?=(\d{3})+$)/g, ',');
