import { promotionPriceSelector } from '@/features/loyalty/state';
import type { RootState } from '@/services/store';

import {
  lessPromotion,
  newOfferPriceSelector,
  newOfferValiditySelector,
  upfrontPrice,
  validityTermsOf,
} from '../../state';

export const monthlyTotalSelector = (state: RootState) =>
  lessPromotion(newOfferPriceSelector(state), promotionPriceSelector(state));

/** What the platform will charge, in whole cents: for a month, or for the whole validity. */
export function amountToPaySelector(state: RootState) {
  const validity = newOfferValiditySelector(state);
  const monthly = monthlyTotalSelector(state);
  return validity ? upfrontPrice(monthly, validityTermsOf(validity)) : Math.round(monthly);
}
