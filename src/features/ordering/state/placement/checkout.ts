import { put, select } from 'typed-redux-saga';

import { promotionSelector, setPromotion } from '@/features/loyalty/state';
import { checkOut, demandedPayment } from '@/features/payments/state';
import { initStateWithOffer, setNewOffer } from '@/features/plans/state';
import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { confirmPlan, type submitOrderCheckout } from '../actions';
import { deliveryFeeSelector } from '../deliveryMethod/selectors';
import { chosenPhoneNumberSelector } from '../phoneNumber/selectors';
import { signInNewcomer } from '../registration/saga';
import { loadOrderingCustomer } from './confirmSignUp';

/** Loads the customer and the plan if a link has opened the checkout without them. */
export function* openOrderCheckoutSaga() {
  yield* loadOrderingCustomer();
  const offer = yield* select((state: RootState) => state.newOffer);
  const failure = !offer.plan && (yield* initStateWithOffer(offer));
  if (failure) throw failure.error;
}

/** Signs a new customer in and reads her data. Returns whether that worked. The order's loading key covers the page. */
const identifyCustomer = () =>
  whileLoading('confirmPlan', function* () {
    if (yield* signInNewcomer()) return yield* loadOrderingCustomer();
    Toast.showMessage(t('SignUp.ConfirmPlan.signInFirst'), t('toaster.note'));
    navigate('authDuringOrderSIM');
    return false;
  });

/** Runs when the customer confirms the checkout. She pays only for the delivery. */
export function* submitOrderCheckoutSaga({ payload: card }: ReturnType<typeof submitOrderCheckout>) {
  if (!(yield* identifyCustomer())) return;
  const state = yield* select((whole: RootState) => whole);
  yield* put(
    checkOut({
      during: 'orderSim',
      subject: { kind: 'simOrder', line: null },
      amount: deliveryFeeSelector(state),
      basket: [setNewOffer(state.newOffer), setPromotion(promotionSelector(state))],
      order: confirmPlan(),
      phoneNumber: chosenPhoneNumberSelector(state),
      payment: demandedPayment(state, 'orderSim', card),
    }),
  );
}
