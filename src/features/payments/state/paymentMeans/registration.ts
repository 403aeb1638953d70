import { call, delay, put, select } from 'typed-redux-saga';

import { customPaymentMeanSelector, fetchCustomer, fetchCustomerSaga } from '@/features/account/state';
import { activateSimSaga } from '@/features/activation/state';
import { triggerProductOrderPolling } from '@/features/lines/state';
import { confirmSignUp } from '@/features/ordering/state';
import { t } from '@/i18n';
import { velmora, type PaymentMeanChangeRequest } from '@/platform';
import { back, navigate, pop, reset, type RouteName } from '@/services/navigation';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { ordererOuidSelector } from '../orderParts';
import { setPaymentInfo, type PaymentInfo } from '../payment/actions';
import { paymentAmountSelector } from '../selectPayment/selectors';
import { creditWallet } from '../wallet/actions';
import { triggerNextAction } from '../wallet/triggerNextAction';

export interface CardAction {
  readonly payload: { readonly paymentInfo: PaymentInfo };
}

/** Lets the popped pages go before one more follows. */
const POP_DELAY = 1000;

/** Makes the card or account the customer's payment means. The poller tells of an order that doesn't complete. */
function* register({ braintreeNonce }: PaymentInfo) {
  try {
    const request: PaymentMeanChangeRequest = {
      customerOuid: yield* select(ordererOuidSelector),
      currentPaymentMeanOuid: (yield* select(customPaymentMeanSelector))?.ouid ?? 0,
      newPaymentMean: { type: 'BRAINTREE', braintreeNonce },
      billingAccountOuids: null,
    };
    const answer = yield* call([velmora, 'changePaymentMean'], request);
    if (!answer?.errorCodeList || answer.status !== 'VALIDATED' || !answer.uuid) return 'failed';
    return (yield* triggerProductOrderPolling(answer.uuid)).end;
  } catch {
    return 'failed';
  }
}

/** The worker that registers a card on the way to something else, and then goes on with that. */
const updatePaymentMean = (goOn: () => unknown, issuePage: RouteName = 'cardRegistrationIssue') =>
  function* ({ payload }: CardAction) {
    yield* whileLoading('confirmPayment', function* () {
      const end = yield* register(payload.paymentInfo);
      if (end === 'completed') yield* call(goOn);
      else if (end === 'failed') navigate(issuePage);
    });
  };

/** The platform charges the new card itself, so there is no credit. */
export const buyWithNewCard = (during: 'topUp' | 'roaming' | 'turnBackOn') =>
  updatePaymentMean(function* () {
    // Should the purchase fail, the next try knows the card.
    yield* put(fetchCustomer());
    yield* triggerNextAction(during);
  });

export const creditWithNewCard = updatePaymentMean(function* () {
  const amount = (yield* select(paymentAmountSelector)) ?? 0;
  yield* fetchCustomerSaga();
  yield* put(creditWallet(amount, 'creditWalletBraintree', null, 'braintree'));
});

export const activateWithNewCard = updatePaymentMean(function* () {
  const { error, errorCodeList } = yield* activateSimSaga();
  if (!error) return;
  pop(3);
  if (!errorCodeList?.includes('GODFATHER_GODCHILD_NRIC')) return;
  yield* delay(POP_DELAY);
  back();
}, 'cardRegistrationIssueDuringActivate');

export function* changePaymentMeanOnDashboardSaga({ payload }: CardAction) {
  yield* whileLoading('confirmPayment', function* () {
    const end = yield* register(payload.paymentInfo);
    if (end === 'completed') yield* fetchCustomerSaga();
    // The reset would wipe an issue page.
    else if (end === 'failed') Toast.showError(t('error.changePaymentFailed'));

    const routes = [{ name: 'tabs' }, { name: 'payments' }, { name: 'managePayments' }] as const;
    reset({ routes: [{ name: 'connected', state: { routes: [...routes] } }] });
  });
}

/** The card travels with the SIM order, which tells its own outcome. */
export function* addPaymentMeanDuringOrderSimSaga({ payload }: CardAction) {
  yield* whileLoading('confirmPayment', function* () {
    yield* put(setPaymentInfo(payload.paymentInfo));
    yield* confirmSignUp();
    // A nonce works once. Left here, it would spoil the next order, however that is paid.
    yield* put(setPaymentInfo({ braintreeNonce: '' }));
  });
}
