import { call, put, select } from 'typed-redux-saga';

import { customPaymentMeanSelector, fetchCustomerSaga, isLoggedInSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { velmora } from '@/platform';
import { navigate, untilPageIsLeft, type RouteName } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { catalogAtHand, ordererOuidSelector } from '../orderParts';
import { setPaymentBraintreeClientToken } from '../payment/actions';
import { fetchPaymentsSaga } from '../payment/saga';
import { unlessPaymentRuns } from '../selectPayment/guards';
import * as actions from './actions';
import {
  activateWithNewCard,
  addPaymentMeanDuringOrderSimSaga,
  buyWithNewCard,
  changePaymentMeanOnDashboardSaga,
  creditWithNewCard,
} from './registration';

function* refreshPaymentDetailsSaga(cardPage: RouteName) {
  yield* whileLoading('refreshPaymentDetails', function* () {
    const token = yield* call([velmora, 'getBraintreeClientToken'], yield* select(isLoggedInSelector));
    if (!token) return Toast.showError(t('error.default'));
    yield* put(setPaymentBraintreeClientToken(token));
    navigate(cardPage);
  });
}

function* removePaymentMeanSaga({ payload }: ReturnType<typeof actions.removePaymentMean>) {
  yield* whileLoading('removePayment', function* () {
    const paymentMean = payload.paymentMean ?? (yield* select(customPaymentMeanSelector));
    if (!paymentMean) return Toast.showError(t('error.changePaymentFailed'));
    const answer = yield* call([velmora, 'removePaymentMean'], {
      customerOuid: yield* select(ordererOuidSelector),
      paymentMeanOfferings: (yield* catalogAtHand()).PAYMENT_MEAN ?? [],
      paymentMean,
      channel: velmora.getChannel(),
    });
    if (!answer?.errorCodeList) return Toast.showError(t('error.default'));
    if (answer.status !== 'VALIDATED') return Toast.showError(t('error.changePaymentFailed'));

    yield* fetchPaymentsSaga();
    yield* fetchCustomerSaga();
  });
}

export function* paymentMeansSaga() {
  const cardPages = [
    [actions.refreshPaymentDetailsDuringOrderSim, 'payment'],
    [actions.refreshPaymentDetailsDuringActivate, 'paymentDuringActivate'],
    [actions.refreshPaymentDetailsDuringCreditWallet, 'newPaymentMeanCreditWallet'],
    [actions.refreshPaymentDetailsDuringTopUp, 'newPaymentMeanTopUp'],
    [actions.refreshPaymentDetailsDuringRoaming, 'newPaymentMeanRoaming'],
    [actions.refreshPaymentDetailsDuringTurnBackOn, 'newPaymentMeanTurnBackOn'],
    [actions.refreshPaymentDetailsOnDashboard, 'newPaymentMean'],
  ] as const;
  for (const [refresh, page] of cardPages) {
    yield* onEvery<ReturnType<typeof refresh>>(
      refresh,
      unlessPaymentRuns(() => untilPageIsLeft(() => refreshPaymentDetailsSaga(page))),
    );
  }

  yield* onEvery(actions.addPaymentMeanDuringOrderSim, unlessPaymentRuns(addPaymentMeanDuringOrderSimSaga));
  yield* onEvery(actions.addPaymentMeanDuringActivate, unlessPaymentRuns(activateWithNewCard));
  yield* onEvery(actions.addPaymentMeanDuringCreditWallet, unlessPaymentRuns(creditWithNewCard));
  yield* onEvery(actions.addPaymentMeanDuringTopUp, unlessPaymentRuns(buyWithNewCard('topUp')));
  yield* onEvery(actions.addPaymentMeanDuringRoaming, unlessPaymentRuns(buyWithNewCard('roaming')));
  yield* onEvery(actions.addPaymentMeanDuringTurnBackOn, unlessPaymentRuns(buyWithNewCard('turnBackOn')));
  yield* onEvery(actions.changePaymentMeanOnDashboard, unlessPaymentRuns(changePaymentMeanOnDashboardSaga));
  yield* onEvery(actions.removePaymentMean, removePaymentMeanSaga);
}
