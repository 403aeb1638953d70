import { put, select } from 'typed-redux-saga';

import { promotionCodeSelector } from '@/features/loyalty/state';
import {
  canSkipOrderSimPayment,
  isPaymentRunningSelector,
  setPaymentAmount,
  startEWalletOrderSim,
} from '@/features/payments/state';
import { initStateWithOffer } from '@/features/plans/state';
import { navigate } from '@/services/navigation';
import type { RootState } from '@/services/store';

import { confirmPlan } from '../actions';
import { deliveryFeeSelector } from '../deliveryMethod/selectors';
import { loadOrderingCustomer } from './confirmSignUp';

/** Loads what is missing when a link has led into the order. */
export function* openOrderCheckoutSaga() {
  yield* loadOrderingCustomer();
  const offer = yield* select((state: RootState) => state.newOffer);
  const failure = !offer.plan && (yield* initStateWithOffer(offer));
  if (failure) throw failure.error;
}

/** The checkout's button: orders at once where the platform can take the fee by itself, else asks for it. */
export function* submitOrderCheckoutSaga() {
  if (!(yield* loadOrderingCustomer()) || (yield* select(isPaymentRunningSelector))) return;
  const fee = yield* select(deliveryFeeSelector);
  const mustPayByBoost = fee > 0 && (yield* select(promotionCodeSelector)).includes('BOOST');
  if (!mustPayByBoost && (yield* select(canSkipOrderSimPayment))) return void (yield* put(confirmPlan()));

  yield* put(setPaymentAmount(fee));
  if (mustPayByBoost) yield* put(startEWalletOrderSim('BOOST'));
  else navigate('selectPaymentDuringOrderSim');
}
