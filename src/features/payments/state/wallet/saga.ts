import { call, delay, put, select } from 'typed-redux-saga';

import { untilActive } from '@/device/phone/untilActive';
import {
  balanceSelector,
  fetchCustomerWallet,
  fetchCustomerWalletSaga,
  fetchCustomerWalletSuccess,
  signInSuccess,
} from '@/features/account/state';
import {
  endsAnnounced,
  updateOrder,
  updateOrders,
  showNotice,
  storeEnd,
  type OrderUpdate,
  type OrderKind,
} from '@/features/dashboard/state';
import { checkLoyaltyBalance } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { responseCache, type OrderAnswer } from '@/platform';
import { pageErrorSelector, setError, type PageError } from '@/services/loadingStatus';
import { navigate, pageOfWork, whenUncovered } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { onEvery, whileLoading, type RootState } from '@/services/store';
import { inTurn, whenFree } from '@/services/turns';

import { isInCredits, isTurnedDown } from '../gateway/bankPayments';
import { fetchPaymentsSaga } from '../payment/saga';
import { purchaseCredited, setIsDuringActivation, setPaymentMethod } from '../selectPayment/actions';
import { payerSelector } from '../selectPayment/selectors';
import { checkAmount, triggerNextAction, unlessPaymentRuns } from '../selectPayment/steps';
import { tellCredits } from '../selectPayment/tellCredits';
import { isPurchase } from '../selectPayment/types';
import { creditWallet, creditWalletPendingFailed, type Credit } from './actions';
import { orderCredit, type CreditEnd } from './creditOrder';
import { endPayments, notArrivedText, noteTold, tellBankPayments } from './settleBankPayments';

type CreditAction = ReturnType<typeof creditWallet>;

/** The history lists a credit only a moment after its order has completed. */
const HISTORY_DELAY = 2000;

/** A credit, and the page on which its customer waits for it. */
interface AwaitedCredit extends Credit {
  readonly page: ReturnType<typeof pageOfWork>;
}

/** The receipt or, while an error is stored for it, the failure notice. */
function showWalletResult({ page, amount, paymentMethod }: AwaitedCredit, data: OrderAnswer, setback?: PageError) {
  const open = () => navigate('walletSuccess', { cannotGoBack: true, data, amount, paymentMethod });
  showEnd({ page, open, setback });
}

function* showPending({ page, during, paymentMethod }: AwaitedCredit) {
  responseCache.expectChange();
  yield* put(setIsDuringActivation(during === 'activation'));
  const open = () => navigate('paymentPending', { cannotGoBack: true, paymentMethod });
  showEnd({ page, open, setback: { isPending: true, title: t('SelectPayment.topupPaymentPending') } });
}

/** Opens the notice for what is stored under "addMoney". */
function* showFailure({ page }: AwaitedCredit) {
  const setback = yield* select(pageErrorSelector, 'addMoney');
  showEnd({ page, open: () => navigate('paymentFailedDuringCreditWallet'), setback });
}

/** The money has left the customer's bank, so this page leads home and to help, and not to another payment. */
function* showNotArrived(credit: AwaitedCredit) {
  const title = t('SelectPayment.notArrived.title');
  yield* put(setError('addMoney', { type: 'FAILED', pageTitle: t('payment'), title, text: notArrivedText([credit]) }));
  yield* showFailure(credit);
}

function* showSetback(credit: AwaitedCredit, end: CreditEnd, data: OrderAnswer) {
  const isBuying = isPurchase(credit.during);
  if (end === 'owed' || (end === 'running' && isBuying)) return yield* showPending(credit);
  if (credit.directBanking && isTurnedDown({ state: end })) return yield* showNotArrived(credit);

  if (end === 'running') responseCache.expectChange();
  const setback = { type: 'FAILED', title: t('Dashboard.MyWallet.creditWallet.failed') } as const;
  yield* put(setError('redirectAfterCreditWallet', setback));
  if (isBuying) showWalletResult(credit, data, setback);
  else yield* showFailure(credit);
}

/** Should the purchase fail, its page must find the money in the wallet, or it would ask for it again. */
function* buy(expectedCredits: number) {
  // Stands in where the wallet can't be read.
  yield* put(fetchCustomerWalletSuccess({ amount: expectedCredits }));
  yield* fetchCustomerWalletSaga({ silent: true });
  yield* put(purchaseCredited());
  yield* triggerNextAction();
}

function* creditWalletSaga({ payload: { errorMapForOrderState, ...payment } }: CreditAction) {
  const credit = { ...payment, page: pageOfWork() };
  const { amount, during } = credit;
  if (!checkAmount(amount)) return;

  const hasReceipt = yield* whileLoading('addMoney', function* () {
    yield* put(setError('addMoney', null));
    // A read beside the order may already find the credit.
    const before = (yield* select(balanceSelector)) ?? 0;
    const { end, data } = yield* orderCredit(credit);
    const isCredited = end === 'credited';
    if (isCredited && isPurchase(during)) {
      yield* buy(before + amount);
      return false;
    }

    if (isCredited) {
      yield* put(setError('redirectAfterCreditWallet', null));
      showWalletResult(credit, data);
      yield* put(setPaymentMethod(null));
    } else {
      yield* storeEnd(end === 'running' ? 'unknown' : 'failed', errorMapForOrderState);
      yield* showSetback(credit, end, data);
    }
    return isCredited;
  });
  // Whoever closes the app before she is back in it is told at the next start.
  yield* call(untilActive);
  if (!hasReceipt) return yield* noteTold(({ orderId }) => orderId === credit.directBanking?.orderId);
  yield* endPayments(isInCredits);

  yield* inTurn(
    'orderEnd',
    () => showNotice(t('Dashboard.MyWallet.creditWallet.success')),
    function* () {
      yield* delay(HISTORY_DELAY);
      yield* fetchPaymentsSaga();
    },
  );
}

/** What a bank has paid into the credits goes with the first purchase that takes them. */
function* spendBankPayments(orderDate: number, kind: OrderKind) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!isOrdered || !amount || purchase?.subject.kind !== kind) return;
  if ((yield* select(payerSelector, amount)) !== 'credits') return;
  yield* put(updateOrder(orderDate, { is: 'paidFromCredits' }));
  yield* endPayments(isInCredits);
}

/**
 * The platform takes what pays for an order as it accepts it, and gives it back when the order fails. A credit comes with
 * its order's end.
 */
const changesBalances = ({ is }: OrderUpdate) => is === 'accepted' || is === 'ended';

function* hearOrders({ payload }: ReturnType<typeof updateOrders>) {
  for (const news of payload) if (news.is === 'sent') yield* spendBankPayments(news.orderDate, news.order.kind);
  if (!payload.some(changesBalances)) return;
  yield* put(fetchCustomerWallet({ silent: true }));
  yield* put(checkLoyaltyBalance({ silent: true }));
}

/** Nothing is bought, whatever the platform answers: the bank takes its time. */
function* creditWalletPendingFailedSaga({ payload }: ReturnType<typeof creditWalletPendingFailed>) {
  const credit = { ...payload, page: pageOfWork() };
  yield* whileLoading('addMoney', function* () {
    yield* put(setError('addMoney', null));
    yield* orderCredit(credit);
    yield* showPending(credit);
  });
}

export function* walletSaga() {
  yield* onEvery(signInSuccess, function* () {
    yield* call(() => new Promise<void>(whenUncovered));
    yield* tellBankPayments();
  });
  yield* onEvery(updateOrders, hearOrders);
  yield* onEvery(endsAnnounced, function* ({ payload }) {
    const isBack = payload.some(({ phase, takesCredits }) => phase === 'failed' && takesCredits);
    if (isBack) yield* tellCredits(true);
    // Meanwhile nothing can be bought, so no question may be open whose answer would be lost.
    yield* call(whenFree);
    yield* tellBankPayments();
  });
  // A credit that names its method is the next step of the payment that runs. Only one without comes from a press.
  yield* onEvery(creditWallet, function* (action) {
    yield* call(action.payload.paymentMethod ? creditWalletSaga : unlessPaymentRuns(creditWalletSaga), action);
  });
  yield* onEvery(creditWalletPendingFailed, creditWalletPendingFailedSaga);
}
