import { AppConfig } from '@/config';
import { toPrice } from '@/i18n';

/** Writes cents as ringgit without the currency: "10", "12.50". Only an undefined amount is "-". */
export function formatPrice(cents?: number | null): string {
  if (cents === undefined) return '-';
  const value = (cents ?? 0) / 100;
  return Number.isInteger(value) ? String(value) : value.toFixed(2);
}

/** Writes cents with the currency: "RM3.50", "- RM3". Returns an empty text if there is no amount. */
export function formatAmount(cents?: number | null): string {
  if (cents === undefined || cents === null) return '';
  return `${cents < 0 ? '- ' : ''}${AppConfig.currency}${formatPrice(Math.abs(cents))}`;
}

/** Writes cents with a space after the currency: "RM 3.50", "RM 1,200". */
export const priceText = (cents: number) => toPrice(cents / 100);
