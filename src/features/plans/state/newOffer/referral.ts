import {
  godfatherExternalIdForOrderSimSelector,
  isDiscountSelector,
  referralDiscountSelector,
} from '@/features/loyalty/state';
import type { RootState } from '@/services/store';

import { newOfferPriceSelector } from './selectors';

/** A referral that takes money off needs a plan that costs more than that. */
export const isPlanTooCheapForReferralSelector = (state: RootState) =>
  isDiscountSelector(state) && newOfferPriceSelector(state) <= referralDiscountSelector(state);

export const godfatherExternalIdForActivateSimSelector = (state: RootState) =>
  isPlanTooCheapForReferralSelector(state) ? null : godfatherExternalIdForOrderSimSelector(state);
