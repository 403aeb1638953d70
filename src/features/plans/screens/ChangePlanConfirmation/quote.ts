import type { RootState } from '@/services/store';

import { newOfferBillSelector } from '../../state';

/** A month of the plan, less the voucher. */
export function monthlyTotalSelector(state: RootState) {
  const { price, discount } = newOfferBillSelector(state);
  return price - discount;
}

/** What the platform will charge: for a month, or for the whole validity. */
export const amountToPaySelector = (state: RootState) => newOfferBillSelector(state).total;
