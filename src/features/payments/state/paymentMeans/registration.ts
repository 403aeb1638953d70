import { call, put, select } from 'typed-redux-saga';

import { customPaymentMeanSelector, fetchCustomer, fetchCustomerSaga } from '@/features/account/state';
import { endFromError, toastSetback, triggerProductOrderPolling } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { velmora, type PaymentMeanChangeRequest } from '@/platform';
import { navigate, pageOfWork, reset } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { setPaymentInfo, type PaymentInfo } from '../payment/actions';
import { ordererOuidSelector } from '../payment/orderParts';
import { paymentFlows } from '../selectPayment/flows';
import { duringSelector, paymentAmountSelector } from '../selectPayment/selectors';
import { triggerNextAction } from '../selectPayment/steps';
import { creditWallet } from '../wallet/actions';

export interface CardAction {
  readonly payload: { readonly paymentInfo: PaymentInfo };
}

/**
 * Registers the card or account as the customer's payment means. Returns "failed" if it was declined, and "unanswered"
 * if the platform hasn't taken the order. The caller tells the customer.
 */
function* register({ braintreeNonce }: PaymentInfo) {
  try {
    const request: PaymentMeanChangeRequest = {
      customerOuid: yield* select(ordererOuidSelector),
      currentPaymentMeanOuid: (yield* select(customPaymentMeanSelector))?.ouid ?? 0,
      newPaymentMean: { type: 'BRAINTREE', braintreeNonce },
      billingAccountOuids: null,
    };
    const answer = yield* call([velmora, 'changePaymentMean'], request);
    if (answer?.errorCodeList?.length) return 'failed';
    if (!answer?.errorCodeList || answer.status !== 'VALIDATED' || !answer.uuid) return 'unanswered';
    return yield* triggerProductOrderPolling(answer.uuid);
  } catch (error) {
    return endFromError(error) === 'unknown' ? 'unknown' : 'unanswered';
  }
}

/** Registers the card that the customer has entered, then orders the purchase. The platform charges the card for it. */
export function* payWithNewCard({ payload: { paymentInfo } }: CardAction) {
  yield* whileLoading('confirmPayment', function* () {
    const during = yield* select(duringSelector);
    if (during === 'orderSim') {
      // The order itself registers the card.
      yield* put(setPaymentInfo(paymentInfo));
      return yield* triggerNextAction();
    }

    const end = yield* register(paymentInfo);
    if (end === 'unknown') return Toast.showPending(t('SelectPayment.cardPending'));
    if (end !== 'completed') {
      return navigate(paymentFlows[during].card.issuePage, { isUnanswered: end === 'unanswered' });
    }
    if (during === 'creditWallet') {
      const amount = (yield* select(paymentAmountSelector)) ?? 0;
      yield* fetchCustomerSaga();
      return yield* put(creditWallet(amount, 'creditWalletBraintree', null, 'braintree'));
    }
    // If the purchase fails, the next try can use the card.
    yield* put(fetchCustomer());
    yield* triggerNextAction();
  });
}

export function* changePaymentMeanOnDashboardSaga({ payload }: CardAction) {
  const page = pageOfWork();
  yield* whileLoading('confirmPayment', function* () {
    const end = yield* register(payload.paymentInfo);
    if (end === 'completed') yield* fetchCustomerSaga();
    else if (end === 'unknown') toastSetback(end);
    // A toast, because the reset below would close a page.
    else Toast.showError(t('error.changePaymentFailed'));

    const routes = [{ name: 'tabs' }, { name: 'payments' }, { name: 'managePayments' }] as const;
    showEnd({
      page,
      open: () => reset({ routes: [{ name: 'connected', state: { routes: [...routes] } }] }),
      done: end === 'completed' ? t('Dashboard.Payments.meanAdded') : undefined,
    });
  });
}
