/** An amount in cents as ringgit, without the currency: "10", "12.50". Only an absent amount is "-". */
export function formatPrice(cents?: number | null): string {
  if (cents === undefined) return '-';
  const value = (cents ?? 0) / 100;
  return Number.isInteger(value) ? String(value) : value.toFixed(2);
}
