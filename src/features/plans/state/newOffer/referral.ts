import {
  godfatherExternalIdForOrderSimSelector,
  isDiscountSelector,
  referralDiscountSelector,
} from '@/features/loyalty/state';
import type { RootState } from '@/services/store';

import { newOfferPriceSelector } from './selectors';

/** A referral that reduces the price counts only for a plan that costs more than the reduction. */
export const isPlanTooCheapForReferralSelector = (state: RootState) =>
  isDiscountSelector(state) && newOfferPriceSelector(state) <= referralDiscountSelector(state);

export const godfatherExternalIdForActivateSimSelector = (state: RootState) =>
  isPlanTooCheapForReferralSelector(state) ? null : godfatherExternalIdForOrderSimSelector(state);
