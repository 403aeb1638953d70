import { put, select } from 'typed-redux-saga';

import { promotionCodeSelector, promotionSelector, setPromotion } from '@/features/loyalty/state';
import { checkOut, paymentFlows } from '@/features/payments/state';
import { initStateWithOffer, setNewOffer } from '@/features/plans/state';
import type { RootState } from '@/services/store';

import { confirmPlan, type submitOrderCheckout } from '../actions';
import { deliveryFeeSelector } from '../deliveryMethod/selectors';
import { loadOrderingCustomer } from './confirmSignUp';

/** Loads what is missing when a link has led into the order. */
export function* openOrderCheckoutSaga() {
  yield* loadOrderingCustomer();
  const offer = yield* select((state: RootState) => state.newOffer);
  const failure = !offer.plan && (yield* initStateWithOffer(offer));
  if (failure) throw failure.error;
}

/** The checkout's button. All that a SIM order costs is its delivery. */
export function* submitOrderCheckoutSaga({ payload: card }: ReturnType<typeof submitOrderCheckout>) {
  if (!(yield* loadOrderingCustomer())) return;
  const state = yield* select((whole: RootState) => whole);
  const { orderSim } = paymentFlows;
  const byBoost = promotionCodeSelector(state).includes('BOOST') ? orderSim.startEWallet('BOOST') : undefined;
  yield* put(
    checkOut({
      during: 'orderSim',
      amount: deliveryFeeSelector(state),
      basket: [setNewOffer(state.newOffer), setPromotion(promotionSelector(state))],
      order: confirmPlan(),
      payment: card ? orderSim.card.addPaymentMean(card) : byBoost,
    }),
  );
}
