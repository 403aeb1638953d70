import type { Amounts, OrderVoucher, Product, ProductOffering, PromoInfo } from '@/platform';

/** A voucher with the price that the platform gave it in its answer to a held order. */
type PricedVoucher = Pick<Product, 'characteristics' | 'productPrices'>;

/** What a code takes off the price. It is a voucher, or the promotion that a line was ordered with. */
export interface Promotion {
  readonly code: string;
  /** In cents, and never negative. For a plan, this is taken off each month that is paid. */
  readonly amount: number;
  /** The number of billing cycles for which it lasts, if the code sets one. */
  readonly cycles?: number;
  /** Only for a voucher: what an order sends to use it. */
  readonly voucher?: OrderVoucher;
  /** Only for the promotion that a line was ordered with. */
  readonly productOffering?: ProductOffering;
}

/** Reads a promotion from the platform's record. A voucher may have a different amount for customers who pay no tax. */
export function promotionFrom(source: PricedVoucher | PromoInfo, priceKey: keyof Amounts): Promotion {
  if ('code' in source) {
    const { code, price, maxOccurences, productOffering } = source;
    return { code: code ?? '', amount: Math.abs(price), cycles: maxOccurences ?? undefined, productOffering };
  }
  const { characteristics, productPrices } = source;
  const code = characteristics?.VOUCHER_EXTERNAL_ID ?? '';
  const amount = productPrices?.[0]?.price[priceKey] ?? 0;
  const cycles = Number(characteristics?.MAX_OCCURRENCE_NUMBER) || undefined;
  return { code, amount, cycles, voucher: { externalId: code, characteristics, productPrices } };
}

/** The kind of purchase that a code is checked for. */
export type PromotionFlow = 'topUp' | 'changePlan' | 'orderSim' | 'activateSim';
