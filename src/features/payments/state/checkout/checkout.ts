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

/** In milliseconds. After that the purchase goes on with the balances last read. */
const LONGEST_READ = 5000;

function* untilBalancesAreRead() {
  const isReading = (state: RootState) =>
    isLoadingSelector(state, 'fetchCustomerWallet') || isLoadingSelector(state, 'checkLoyaltyBalance');
  while (yield* select(isReading)) yield* take('*');
}

export function* checkOutSaga({ payload }: ReturnType<typeof checkOut>) {
  const { amount, orderAtOnce, payment, ...purchase } = payload;
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));
  // The store now holds only this purchase. If the customer went back to the payment pages of an earlier one, she would
  // pay for this one there.
  const { chooser, card } = paymentFlows[purchase.during];
  dropFromWayBack([chooser, card.page]);

  const findPayer = () => select(payerSelector, amount, Boolean(payment));
  /** Whether the customer has enough points or credits, so that she needn't pay now. */
  const isCovered = (payer: ReturnType<typeof payerSelector>) => payer === 'points' || payer === 'credits';
  // The page has told the customer that this will pay.
  const shownPayer = yield* findPayer();
  function* prepareToPay() {
    if (!(yield* mayOrderAgain(purchase.subject, amount))) return false;
    if (amount <= 0) return true;
    // An earlier order may have taken the points or credits since the last read.
    if (isCovered(shownPayer)) yield* race([call(untilBalancesAreRead), delay(LONGEST_READ)]);
    const payerBefore = yield* findPayer();
    const earlierPayments = yield* settleBankPayments(isCovered(payerBefore) ? isUnconfirmed : undefined);
    const doubtfulCredits = yield* select(doubtfulCreditsSelector, purchase.during);
    const hasNoEarlierPayment =
      earlierPayments.length === 0 && (isCovered(payerBefore) || doubtfulCredits.length === 0);
    if (hasNoEarlierPayment && payerBefore !== 'choice') return true;
    if ((yield* select(isLoggedInSelector)) && !(yield* readWallet())) return false;
    // An earlier payment may have arrived in the credits, so the customer needn't pay again.
    if (isCovered(yield* findPayer())) return true;
    yield* tellArrived();
    return yield* mayPay(earlierPayments, purchase.during);
  }
  if (!(yield* whileLoading('checkOut', () => untilPageIsLeft(prepareToPay)))) return;
  const payer = yield* findPayer();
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
  if (!(yield* readWallet()) || (yield* select(payerSelector, amount, true)) === 'credits') return false;

  yield* put(setPaymentAmount(amount, purchase));
  Toast.showError(t('SelectPayment.notCovered'));
  navigate(paymentFlows[purchase.during].chooser);
  return true;
}
