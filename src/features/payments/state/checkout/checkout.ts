import { call, delay, put, race, select, take } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import { mayOrderAgain } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { isLoadingSelector } from '@/services/loadingStatus';
import { dropFromWayBack, getCurrentRoute, navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { isUnconfirmed } from '../gateway/bankPayments';
import { setPaymentAmount, type checkOut } from '../selectPayment/actions';
import { paymentFlows } from '../selectPayment/flows';
import { doCreditsCoverSelector, payerIfDemandedSelector, payerSelector } from '../selectPayment/selectors';
import { triggerNextAction } from '../selectPayment/steps';
import { readWallet, settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { doubtfulCreditsSelector, mayPay } from './question';

/** In milliseconds. After that the purchase goes on with the balances last read. */
const LONGEST_READ = 5000;

type Press = ReturnType<typeof checkOut>['payload'];
type Payer = ReturnType<typeof payerSelector>;

/** Returns what would pay now. The balances may change whenever the worker waits, so it looks again after each wait. */
const findPayer = ({ amount, payment }: Press) => select(payment ? payerIfDemandedSelector : payerSelector, amount);

/** Whether the customer has enough points or credits, so that she needn't pay now. */
const isCovered = (payer: Payer) => payer === 'points' || payer === 'credits';

/** The customer has pressed "Buy". Only the last step orders the purchase or starts a payment. */
export function* checkOutSaga({ payload: press }: ReturnType<typeof checkOut>) {
  yield* storePurchase(press);
  // The page has told the customer that this will pay.
  const shownPayer = yield* findPayer(press);
  const mayBuy = yield* whileLoading('checkOut', () => untilPageIsLeft(() => prepareToPay(press, shownPayer)));
  if (mayBuy) yield* orderOrPay(press, shownPayer);
}

function* storePurchase({ amount, orderAtOnce, payment, ...purchase }: Press) {
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));
  // The store now holds only this purchase. If the customer went back to the payment pages of an earlier one, she would
  // pay for this one there.
  const { chooser, card } = paymentFlows[purchase.during];
  dropFromWayBack([chooser, card.page]);
}

/** Returns whether to go on: not if the customer decides to wait, or if her wallet can't be read. */
function* prepareToPay(press: Press, shownPayer: Payer) {
  if (!(yield* mayOrderAgain(press.subject, press.amount))) return false;
  if (press.amount <= 0) return true;
  // An earlier order may have taken the points or credits since the last read.
  if (isCovered(shownPayer)) yield* race([call(untilBalancesAreRead), delay(LONGEST_READ)]);
  return yield* checkEarlierPayments(press);
}

function* untilBalancesAreRead() {
  const isReading = (state: RootState) =>
    isLoadingSelector(state, 'fetchCustomerWallet') || isLoadingSelector(state, 'checkLoyaltyBalance');
  while (yield* select(isReading)) yield* take('*');
}

/** Makes sure that the customer doesn't pay again for what an earlier payment covers. Returns whether to go on. */
function* checkEarlierPayments(press: Press) {
  // Since the press, the balances may have been read anew, so the points or credits may be gone, or back.
  const payer = yield* findPayer(press);
  const earlierPayments = yield* settleBankPayments(isCovered(payer) ? isUnconfirmed : undefined);
  const doubtfulCredits = yield* select(doubtfulCreditsSelector, press.during);
  const hasNoEarlierPayment = earlierPayments.length === 0 && (isCovered(payer) || doubtfulCredits.length === 0);
  if (hasNoEarlierPayment && payer !== 'choice') return true;

  if ((yield* select(isLoggedInSelector)) && !(yield* readWallet())) return false;
  // The wallet has just been read. If an earlier payment has arrived there, the customer needn't pay again.
  if (isCovered(yield* findPayer(press))) return true;
  yield* tellArrived();
  return yield* mayPay(earlierPayments, press.during);
}

/** Starts the order if the platform can charge the customer. If not, lets her pay first. */
function* orderOrPay(press: Press, shownPayer: Payer) {
  const { during, orderAtOnce, payment } = press;
  const { chooser } = paymentFlows[during];
  // While the app checked the earlier payments and the customer read about them, money may have arrived or been spent.
  const payer = yield* findPayer(press);
  if (payer === 'registeredMean' && isCovered(shownPayer)) {
    // The customer has agreed to pay from her points or credits, not with her card.
    Toast.showError(t('SelectPayment.notCovered'));
    navigate(chooser);
  } else if (payer !== 'choice') yield* triggerNextAction(orderAtOnce);
  else if (payment) yield* put(payment);
  else navigate(chooser);
}

/**
 * Call this when the platform has refused a purchase. If money was missing, opens the payment chooser and returns true.
 * The caller then shows no failure.
 */
export function* askForPayment(errorCodeList: readonly string[] = []) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!errorCodeList.includes('PAYMENT_REFUSED') || !isOrdered || !purchase || !amount) return false;
  // If the credits cover the amount, the refusal had another reason, and the customer mustn't pay again.
  if (!(yield* readWallet()) || (yield* select(doCreditsCoverSelector, amount))) return false;

  yield* put(setPaymentAmount(amount, purchase));
  Toast.showError(t('SelectPayment.notCovered'));
  navigate(paymentFlows[purchase.during].chooser);
  return true;
}
