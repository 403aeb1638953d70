import type { Product, ProductOffering, PromoInfo } from '@/platform';

/** A voucher, as the platform priced it in its answer to a held order. Its price is positive: what it takes off. */
export type Promotion = Pick<Product, 'name' | 'characteristics' | 'productPrices'> &
  Readonly<{ productOffering?: ProductOffering }>;

/** A voucher, or the promotion offer behind a code that a line was ordered with. */
export type StoredPromotion = Promotion | PromoInfo;

export const isPromotionOffer = (promotion: StoredPromotion): promotion is PromoInfo => 'code' in promotion;

/** The purchase whose order checks a code. */
export type PromotionFlow = 'topUp' | 'changePlan' | 'orderSim' | 'activateSim';
