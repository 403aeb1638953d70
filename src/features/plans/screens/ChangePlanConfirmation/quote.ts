import type { RootState } from '@/services/store';

import { newOfferBillSelector } from '../../state';

/** The price of the first month with its one-time add-ons, less the voucher. */
export function firstMonthTotalSelector(state: RootState) {
  const { price, once, discount } = newOfferBillSelector(state);
  return price + once - discount;
}

/** What the platform will charge now: one month, or all months that are paid ahead. */
export const amountToPaySelector = (state: RootState) => newOfferBillSelector(state).total;
