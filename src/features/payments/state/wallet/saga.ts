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
  showNotice,
  storeEnd,
  updateOrder,
  updateOrders,
  type OrderKind,
  type OrderUpdate,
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
import { deleteOwnPayments, notArrivedText, noteOwnFailureRead, tellBankPayments } from './settleBankPayments';

type CreditAction = ReturnType<typeof creditWallet>;

/** In milliseconds. The platform adds a credit to the payment history only a moment after the order has completed. */
const HISTORY_DELAY = 2000;

/** A credit, and the page on which the customer waits for it. */
interface AwaitedCredit extends Credit {
  readonly page: ReturnType<typeof pageOfWork>;
}

/** Opens the receipt. It shows a failure instead if an error is stored under "redirectAfterCreditWallet". */
function showWalletResult({ page, amount, paymentMethod }: AwaitedCredit, data: OrderAnswer, setback?: PageError) {
  const open = () => navigate('walletSuccess', { cannotGoBack: true, data, amount, paymentMethod });
  showEnd({ page, open, setback });
}

export function* showPending({ page, during, paymentMethod }: Omit<AwaitedCredit, 'amount'>) {
  responseCache.expectChange();
  yield* put(setIsDuringActivation(during === 'activation'));
  const open = () => navigate('paymentPending', { cannotGoBack: true, paymentMethod });
  showEnd({ page, open, setback: { isPending: true, title: t('SelectPayment.topupPaymentPending') } });
}

/** Opens the page that shows the error stored under "addMoney". */
function* showFailure({ page }: AwaitedCredit) {
  const setback = yield* select(pageErrorSelector, 'addMoney');
  showEnd({ page, open: () => navigate('paymentFailedDuringCreditWallet'), setback });
}

/** The money has left the customer's bank, so the page offers the dashboard and help, but no other payment. */
function* showNotArrived(credit: AwaitedCredit) {
  const title = t('SelectPayment.notArrived.title');
  yield* put(setError('addMoney', { type: 'FAILED', pageTitle: t('payment'), title, text: notArrivedText([credit]) }));
  yield* showFailure(credit);
}

/** Tells the customer that the credit has failed, or that its end isn't known yet. */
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

/** Updates the balance, then orders the purchase. With the old balance, a retry would ask the customer to pay again. */
function* buy(expectedCredits: number) {
  // In case the wallet can't be read.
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
    // Take the balance before the order: if the wallet is read while it runs, the credit may already be included.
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
  // Until the customer is back in the app, keep the record: if she closes the app instead, the next start tells her.
  yield* call(untilActive);
  if (!hasReceipt) return yield* noteOwnFailureRead(({ orderId }) => orderId === credit.directBanking?.orderId);
  yield* deleteOwnPayments(isInCredits);

  yield* inTurn(
    'orderEnd',
    () => showNotice(t('Dashboard.MyWallet.creditWallet.success')),
    function* () {
      yield* delay(HISTORY_DELAY);
      yield* fetchPaymentsSaga();
    },
  );
}

/** If the credits pay for this order, notes that, and deletes the records of the bank payments that it spends. */
function* noteSpentCredits(orderDate: number, kind: OrderKind) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!isOrdered || !amount || purchase?.subject.kind !== kind) return;
  if ((yield* select(payerSelector, amount)) !== 'credits') return;
  yield* put(updateOrder(orderDate, { is: 'paidFromCredits' }));
  yield* deleteOwnPayments(isInCredits);
}

/**
 * Whether the update changes the points or credits. The platform takes them when it accepts an order, and returns them
 * if the order fails. It adds money to the wallet when a credit's order ends.
 */
const changesBalances = ({ is }: OrderUpdate) => is === 'accepted' || is === 'ended';

function* handleOrderUpdates({ payload }: ReturnType<typeof updateOrders>) {
  for (const update of payload) {
    if (update.is === 'sent') yield* noteSpentCredits(update.orderDate, update.order.kind);
  }
  if (!payload.some(changesBalances)) return;
  yield* put(fetchCustomerWallet({ silent: true }));
  yield* put(checkLoyaltyBalance({ silent: true }));
}

/** Always shows the payment as pending, because the bank hasn't confirmed it. The stored purchase isn't ordered. */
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
  yield* onEvery(updateOrders, handleOrderUpdates);
  yield* onEvery(endsAnnounced, function* ({ payload }) {
    const areCreditsBack = payload.some(({ phase, takesCredits }) => phase === 'failed' && takesCredits);
    if (areCreditsBack) yield* tellCredits(true);
    // `tellBankPayments` blocks purchases. If a question is open now, the customer's answer to it would be ignored.
    yield* call(whenFree);
    yield* tellBankPayments();
  });
  // With a payment method, the credit continues a running payment. Without one it comes from a press.
  yield* onEvery(creditWallet, function* (action) {
    yield* call(action.payload.paymentMethod ? creditWalletSaga : unlessPaymentRuns(creditWalletSaga), action);
  });
  yield* onEvery(creditWalletPendingFailed, creditWalletPendingFailedSaga);
}
