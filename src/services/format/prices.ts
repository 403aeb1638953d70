import { AppConfig } from '@/config';

/** An amount in cents as ringgit, without the currency: "10", "12.50". Only an absent amount is "-". */
export function formatPrice(cents?: number | null): string {
  if (cents === undefined) return '-';
  const value = (cents ?? 0) / 100;
  return Number.isInteger(value) ? String(value) : value.toFixed(2);
}

/** Cents with the currency: "RM3.50", "- RM3". Nothing for an absent amount. */
export function formatAmount(cents?: number | null): string {
  if (cents === undefined || cents === null) return '';
  return `${cents < 0 ? '- ' : ''}${AppConfig.currency}${formatPrice(Math.abs(cents))}`;
}
