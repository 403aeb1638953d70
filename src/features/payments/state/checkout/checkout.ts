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
import { payerSelector } from '../selectPayment/selectors';
import { triggerNextAction } from '../selectPayment/steps';
import { readWallet, settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { doubtfulCreditsSelector, mayPay } from './question';

/** In milliseconds. After that the purchase goes on with the balances of the last read. */
const LONGEST_READ = 5000;

function* untilBalancesAreRead() {
  const isReading = (state: RootState) =>
    isLoadingSelector(state, 'fetchCustomerWallet') || isLoadingSelector(state, 'checkLoyaltyBalance');
  while (yield* select(isReading)) yield* take('*');
}

export function* checkOutSaga({ payload }: ReturnType<typeof checkOut>) {
  const { amount, orderAtOnce, payment, ...purchase } = payload;
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));
  // Only one purchase is stored: the pages on which an earlier one was to be paid would lead back to it.
  const { chooser, card } = paymentFlows[purchase.during];
  dropFromWayBack([chooser, card.page]);

  const findPayer = () => select(payerSelector, amount, Boolean(payment));
  /** No new money is paid. */
  const isPaidFor = (payer: ReturnType<typeof payerSelector>) => payer === 'points' || payer === 'credits';
  // The page has named this payer to the customer.
  const named = yield* findPayer();
  function* prepareToPay() {
    if (!(yield* mayOrderAgain(purchase.subject, amount))) return false;
    if (amount <= 0) return true;
    // The order before this one may have taken the points or credits since the last read.
    if (isPaidFor(named)) yield* race([call(untilBalancesAreRead), delay(LONGEST_READ)]);
    const known = yield* findPayer();
    const payments = yield* settleBankPayments(isPaidFor(known) ? isUnconfirmed : undefined);
    const credits = yield* select(doubtfulCreditsSelector, purchase.during);
    const isFirstPayment = payments.length === 0 && (isPaidFor(known) || credits.length === 0);
    if (isFirstPayment && known !== 'choice') return true;
    if ((yield* select(isLoggedInSelector)) && !(yield* readWallet())) return false;
    // What is in the credits already is paid nowhere again.
    if (isPaidFor(yield* findPayer())) return true;
    yield* tellArrived();
    return yield* mayPay(payments, purchase.during);
  }
  if (!(yield* whileLoading('checkOut', () => untilPageIsLeft(prepareToPay)))) return;
  const payer = yield* findPayer();
  if (payer === 'registeredMean' && isPaidFor(named)) {
    // She has agreed to pay from her points or credits, not with her card.
    Toast.showError(t('SelectPayment.notCovered'));
    navigate(chooser);
  } else if (payer !== 'choice') yield* triggerNextAction(orderAtOnce);
  else if (payment) yield* put(payment);
  else navigate(chooser);
}

/**
 * For the worker of a purchase whose order was refused. Gives whether that was for want of money: the customer then
 * stands at the chooser, and there is no failure to tell.
 */
export function* askForPayment(errorCodeList: readonly string[] = []) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!errorCodeList.includes('PAYMENT_REFUSED') || !isOrdered || !purchase || !amount) return false;
  // Whoever has paid already isn't asked again: the refusal has another reason.
  if (!(yield* readWallet()) || (yield* select(payerSelector, amount, true)) === 'credits') return false;

  yield* put(setPaymentAmount(amount, purchase));
  Toast.showError(t('SelectPayment.notCovered'));
  navigate(paymentFlows[purchase.during].chooser);
  return true;
}
