import { createAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import {
  customPaymentMeanSelector,
  fetchCustomer,
  isLoggedInSelector,
  paymentMeanRemoved,
} from '@/features/account/state';
import { repeatable } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { velmora, type PaymentMean } from '@/platform';
import { navigate, untilPageIsLeft, type RouteName } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { setPaymentBraintreeClientToken } from '../payment/actions';
import { catalogAtHand, ordererOuidSelector } from '../payment/orderParts';
import { fetchPaymentsSaga } from '../payment/saga';
import { managedCard, paymentFlows } from '../selectPayment/flows';
import { unlessPaymentRuns } from '../selectPayment/steps';
import { changePaymentMeanOnDashboardSaga, payWithNewCard } from './registration';

/** Removes a payment means. Without an argument it removes the registered one. */
export const removePaymentMean = createAction('REMOVE_PAYMENT_MEAN', (paymentMean: PaymentMean | null = null) => ({
  payload: { paymentMean },
}));

function* refreshPaymentDetailsSaga(cardPage: RouteName) {
  yield* whileLoading('refreshPaymentDetails', function* () {
    const token = yield* call([velmora, 'getBraintreeClientToken'], yield* select(isLoggedInSelector));
    if (!token) return Toast.showError(t('error.default'));
    yield* put(setPaymentBraintreeClientToken(token));
    navigate(cardPage);
  });
}

/** Sending this order twice does no harm, so it is `repeatable`. */
function* removePaymentMeanSaga({ payload }: ReturnType<typeof removePaymentMean>) {
  yield* whileLoading('removePayment', function* () {
    const paymentMean = payload.paymentMean ?? (yield* select(customPaymentMeanSelector));
    if (!paymentMean) return Toast.showError(t('error.changePaymentFailed'));
    const request = {
      customerOuid: yield* select(ordererOuidSelector),
      paymentMeanOfferings: (yield* catalogAtHand()).PAYMENT_MEAN ?? [],
      paymentMean,
      channel: velmora.getChannel(),
    };
    const answer = yield* call(() => repeatable(velmora.removePaymentMean(request)));
    if (!answer?.errorCodeList) return Toast.showError(t('error.default'));
    if (answer.status !== 'VALIDATED') return Toast.showError(t('error.changePaymentFailed'));

    if (paymentMean.ouid) yield* put(paymentMeanRemoved(paymentMean.ouid));
    // Silent, because the customer would take a failed read for a failed removal.
    yield* fetchPaymentsSaga({ silent: true });
    yield* put(fetchCustomer());
  });
}

export function* paymentMeansSaga() {
  // A set, because two flows may share a card page.
  const cards = new Set(Object.values(paymentFlows).map(({ card }) => card));
  for (const card of [...cards, managedCard]) {
    yield* onEvery(
      card.refreshPaymentDetails,
      unlessPaymentRuns(() => untilPageIsLeft(() => refreshPaymentDetailsSaga(card.page))),
    );
    const worker = card === managedCard ? changePaymentMeanOnDashboardSaga : payWithNewCard;
    yield* onEvery(card.addPaymentMean, unlessPaymentRuns(worker));
  }
  yield* onEvery(removePaymentMean, removePaymentMeanSaga);
}
