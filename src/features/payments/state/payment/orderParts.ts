import { call, select } from 'typed-redux-saga';

import { customerOuidSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { allOptionsSelector } from '@/features/dashboard/state';
import { velmora, VlmrLibrary, type FormattedCatalog, type OrderOuid } from '@/platform';
import type { RootState } from '@/services/store';

/** The dashboard's catalogue. A page that a link opened may come before that has been read. */
export function* catalogAtHand() {
  return (yield* select(allOptionsSelector)) ?? (yield* call([velmora, 'getCatalog']));
}

/** An order names a customer who isn't known yet as 0. */
export const ordererOuidSelector = (state: RootState): OrderOuid => customerOuidSelector(state) ?? 0;

/** The card that was just entered, for an order that registers it. None for a customer who has a means. */
export function newPaymentMeanOf(state: RootState, catalog: FormattedCatalog) {
  const { braintreeNonce } = state.payment;
  if (!braintreeNonce || hasCustomPaymentMeanSelector(state)) return null;
  return VlmrLibrary.createBraintreePaymentMean({ braintreeNonce, offerings: catalog.PAYMENT_MEAN });
}
