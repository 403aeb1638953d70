import { call, select } from 'typed-redux-saga';

import { customerOuidSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { allOptionsSelector } from '@/features/dashboard/state';
import { velmora, VlmrLibrary, type FormattedCatalog, type OrderOuid } from '@/platform';
import type { RootState } from '@/services/store';

/** Returns the dashboard's catalogue. Reads it first if a link has opened the page before the dashboard was loaded. */
export function* catalogAtHand() {
  return (yield* select(allOptionsSelector)) ?? (yield* call([velmora, 'getCatalog']));
}

/** The customer's id for an order. The platform expects 0 for a customer who has no id yet. */
export const ordererOuidSelector = (state: RootState): OrderOuid => customerOuidSelector(state) ?? 0;

/** Returns the card that the customer has just entered, for an order that registers it. Null if she has one already. */
export function newPaymentMeanOf(state: RootState, catalog: FormattedCatalog) {
  const { braintreeNonce } = state.payment;
  if (!braintreeNonce || hasCustomPaymentMeanSelector(state)) return null;
  return VlmrLibrary.createBraintreePaymentMean({ braintreeNonce, offerings: catalog.PAYMENT_MEAN });
}
