import type { Amounts, OrderVoucher, Product, ProductOffering, PromoInfo } from '@/platform';

/** A voucher as the platform priced it in its answer to a held order. */
type PricedVoucher = Pick<Product, 'characteristics' | 'productPrices'>;

/** What a code takes off: a voucher's, or that of the promotion with which a line was ordered. */
export interface Promotion {
  readonly code: string;
  /** In cents, and never negative. Of a plan it comes off each month that is paid. */
  readonly amount: number;
  /** For how many billing cycles it runs, where it says so. */
  readonly cycles?: number;
  /** Of a voucher, as an order takes it. */
  readonly voucher?: OrderVoucher;
  /** Of the promotion with which a line was ordered. */
  readonly productOffering?: ProductOffering;
}

/** A voucher may take another amount off for whoever pays no tax. */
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

/** The purchase whose order checks a code. */
export type PromotionFlow = 'topUp' | 'changePlan' | 'orderSim' | 'activateSim';
