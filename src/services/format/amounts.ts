type Amount = number | string | null | undefined;

const numberOf = (amount: Amount) => (Number.isFinite(Number(amount)) ? Number(amount) : 0);

/** For a field in which an amount is typed: in some regions a phone's number pad has only a comma. */
export const withDecimalPoint = (amount: string) => amount.replace(/[,٫]/g, '.');

/** Ringgit to whole cents, halves up: in spite of its name it multiplies. */
export function formatCentsToUnit(amount: Amount) {
  // 1.005 × 100 is a hair below 100.5 in binary fractions.
  return Math.round(Number((numberOf(amount) * 100).toFixed(6)));
}

/** Ringgit on the 5-sen grid of cash payments, with two decimals. */
export function roundedAmount(amount: Amount): string | 0 {
  if (!amount) return 0;
  return ((Math.round(formatCentsToUnit(amount) / 5) * 5) / 100).toFixed(2);
}

export const formatLoyaltyPoints = (points: Amount) =>
  String(Math.trunc(numberOf(points))).replace(/\B(?=(\d{3})+$)/g, ',');
