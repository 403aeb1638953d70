import type { RootState } from '@/services/store';

import { newOfferBillSelector } from '../../state';

/** The first month with what is paid once, less the voucher. */
export function firstMonthTotalSelector(state: RootState) {
  const { price, once, discount } = newOfferBillSelector(state);
  return price + once - discount;
}

/** What the platform will charge: for a month, or for the whole validity. */
export const amountToPaySelector = (state: RootState) => newOfferBillSelector(state).total;
