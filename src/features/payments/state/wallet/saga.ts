import { call, delay, put, select } from 'typed-redux-saga';

import {
  balanceSelector,
  fetchCustomerWallet,
  fetchCustomerWalletSaga,
  fetchCustomerWalletSuccess,
  signInSuccess,
} from '@/features/account/state';
import { showSnackbar } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, type OrderAnswer } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { PAID, PENDING } from '../gateway/gateway';
import { fetchPaymentsSaga } from '../payment/saga';
import { purchaseCredited, setIsDuringActivation, setPaymentMethod } from '../selectPayment/actions';
import { checkAmount, unlessPaymentRuns } from '../selectPayment/guards';
import { paymentAmountSelector, walletFormMethodSelector } from '../selectPayment/selectors';
import { isPurchase } from '../selectPayment/types';
import { creditWallet, creditWalletPendingFailed, topUpWallet, type Credit } from './actions';
import { forgetCredit, isSettled, orderCredit, sendCredit, type CreditEnd } from './creditOrder';
import { creditLeftOverAtStart, creditLeftOverFirst } from './leftOver';
import { paymentBy } from './paymentBy';
import { triggerNextAction } from './triggerNextAction';

type CreditAction = ReturnType<typeof creditWallet>;

/** The history lists a credit only a moment after its order has completed. */
const HISTORY_DELAY = 2000;

/** The receipt or, while an error is stored for it, the failure notice. */
function showWalletResult({ amount, paymentMethod }: Credit, data: OrderAnswer) {
  navigate('walletSuccess', { cannotGoBack: true, data, amount, paymentMethod });
}

const storeFailure = () =>
  put(setError('redirectAfterCreditWallet', { type: 'FAILED', title: t('Dashboard.MyWallet.creditWallet.failed') }));

function* showPending({ during, paymentMethod }: Credit) {
  responseCache.expectChange();
  yield* put(setIsDuringActivation(during === 'activation'));
  navigate('paymentPending', { cannotGoBack: true, paymentMethod });
}

function* showSetback(credit: Credit, end: CreditEnd, data: OrderAnswer) {
  if (end === 'owed' || (end === 'running' && isPurchase(credit.during))) return yield* showPending(credit);

  if (end === 'running') responseCache.expectChange();
  yield* storeFailure();
  if (isPurchase(credit.during)) showWalletResult(credit, data);
  else navigate('paymentFailedDuringCreditWallet');
}

/** Should the purchase fail, its page must find the money in the wallet, or it would ask for it again. */
function* buy(credit: Credit, credited: number) {
  // Stands in when the read fails.
  if (credited) yield* put(fetchCustomerWalletSuccess({ amount: ((yield* select(balanceSelector)) ?? 0) + credited }));
  yield* fetchCustomerWalletSaga();
  if (credited) yield* put(purchaseCredited());
  yield* forgetCredit(credit);
  yield* triggerNextAction();
}

function* creditWalletSaga({ payload: { errorMapForOrderState, ...credit } }: CreditAction) {
  const { amount, during } = credit;
  if (!checkAmount(amount)) return;

  const hasReceipt = yield* whileLoading('addMoney', function* () {
    yield* put(setError('addMoney', null));
    const { end: orderEnd, data } = yield* orderCredit(credit, errorMapForOrderState);
    // Whoever has paid at the gateway must not be asked to pay again. The next start or purchase sends the payment anew.
    const end = orderEnd === 'failed' && credit.directBanking ? 'owed' : orderEnd;

    // After a result that it couldn't verify, the platform decides: the purchase finds the money or not.
    if (isPurchase(during) && (end === 'completed' || end === 'unverified')) {
      yield* buy(credit, end === 'completed' ? amount : 0);
      return false;
    }

    if (isSettled(end)) yield* forgetCredit(credit);
    if (end === 'completed') {
      yield* put(setError('redirectAfterCreditWallet', null));
      showWalletResult(credit, data);
      yield* put(setPaymentMethod(null));
    } else {
      yield* showSetback(credit, end, data);
    }
    yield* put(fetchCustomerWallet());
    return end === 'completed';
  });
  if (!hasReceipt) return;

  yield* delay(HISTORY_DELAY);
  yield* fetchPaymentsSaga();
  yield* put(showSnackbar(t('Dashboard.MyWallet.creditWallet.success')));
}

/** What the platform answers changes nothing: only the gateway knows how the payment stands. */
function* creditWalletPendingFailedSaga({ payload: credit }: ReturnType<typeof creditWalletPendingFailed>) {
  yield* whileLoading('addMoney', function* () {
    yield* put(setError('addMoney', null));
    const { data } = yield* sendCredit(credit);
    if (data) yield* forgetCredit(credit);
    const { statusCode } = credit.directBanking;
    if (statusCode === PAID || statusCode === PENDING) return yield* showPending(credit);
    yield* storeFailure();
    showWalletResult(credit, data);
  });
}

function* topUpWalletSaga() {
  const method = yield* select(walletFormMethodSelector);
  const amount = yield* select(paymentAmountSelector);
  if (!method || !checkAmount(amount) || (yield* creditLeftOverFirst())) return;
  yield* put(yield* select(paymentBy, method));
}

export function* walletSaga() {
  yield* onEvery(signInSuccess, creditLeftOverAtStart);
  // A credit that names its method is the next step of the payment that runs. Only one without comes from a press.
  yield* onEvery(creditWallet, function* (action) {
    yield* call(action.payload.paymentMethod ? creditWalletSaga : unlessPaymentRuns(creditWalletSaga), action);
  });
  yield* onEvery(creditWalletPendingFailed, creditWalletPendingFailedSaga);
  yield* onEvery(topUpWallet, unlessPaymentRuns(topUpWalletSaga));
}
