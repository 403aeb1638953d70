import { call, put, select } from 'typed-redux-saga';

import { fetchCustomerWalletSaga, isLoggedInSelector } from '@/features/account/state';
import {
  mayOrderAgain,
  orderGoesOn,
  promisedCreditsSelector,
  reloadSubscriptions,
  runningOrdersSelector,
  type orderSent,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache } from '@/platform';
import { dropFromWayBack, getCurrentRoute, navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { isInCredits, isUnconfirmed, takeBankPayments } from '../gateway/bankPayments';
import { payerIdSelector } from '../payment/orderParts';
import { setPaymentAmount, type checkOut } from '../selectPayment/actions';
import { paymentFlows } from '../selectPayment/flows';
import {
  canSkipSelectPayment,
  creditsSelector,
  isInWalletSelector,
  isPaidForSelector,
  payerSelector,
} from '../selectPayment/selectors';
import { triggerNextAction } from '../selectPayment/triggerNextAction';
import { settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { mayPay } from './question';

/** Money may have come or gone since the last read: a credit that took long, or a purchase on another device. */
function* readWallet() {
  if (!(yield* select(isLoggedInSelector))) return true;
  responseCache.invalidate();
  // An order that has ended meanwhile needs its credits no more.
  if ((yield* select(promisedCreditsSelector)) > 0) yield* call(reloadSubscriptions);
  return yield* fetchCustomerWalletSaga();
}

export function* checkOutSaga({ payload }: ReturnType<typeof checkOut>) {
  const { amount, orderAtOnce, payment, ...purchase } = payload;
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));
  // Only one purchase is stored: the pages on which an earlier one was to be paid would lead back to it.
  const { chooser, card } = paymentFlows[purchase.during];
  dropFromWayBack([chooser, card.page]);

  // Only credits can stand in for the payment that a voucher demands: it may have been made, and have come late.
  const isCovered = payment ? isInWalletSelector : canSkipSelectPayment;
  const isPaidFor = payment ? isInWalletSelector : isPaidForSelector;
  function* prepareToPay() {
    if (!(yield* mayOrderAgain(purchase.subject, amount))) return false;
    if (amount <= 0) return true;
    const payments = yield* settleBankPayments((yield* select(isPaidFor, amount)) ? isUnconfirmed : undefined);
    if (payments.length === 0 && (yield* select(isCovered, amount))) return true;
    if (!(yield* readWallet())) return false;
    if (!(yield* select(isInWalletSelector, amount))) yield* tellArrived(payments.filter(isInCredits));
    // What is in the credits already is paid nowhere again.
    return (yield* select(isPaidFor, amount)) || (yield* mayPay(payments, purchase.during));
  }
  if (!(yield* whileLoading('checkOut', () => untilPageIsLeft(prepareToPay)))) return;
  if (yield* select(isCovered, amount)) yield* triggerNextAction(orderAtOnce);
  else if (payment) yield* put(payment);
  else navigate(chooser);
}

/** What the order of a purchase takes from the credits is kept for it from the moment at which it leaves. */
export function* keepCredits({ payload: { orderDate, kind } }: ReturnType<typeof orderSent>) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!isOrdered || !amount || purchase?.subject.kind !== kind) return;
  if ((yield* select(payerSelector, amount)) !== 'credits') return;
  const spare = (yield* select(creditsSelector)) - amount;
  yield* put(orderGoesOn({ orderDate, credits: amount, spare }));
  const payer = yield* select(payerIdSelector);
  const running = (yield* select(runningOrdersSelector)).map(order => order.orderDate);
  if (payer) yield* call(takeBankPayments, payer, orderDate, running);
}

/**
 * For the worker of a purchase whose order was refused. Gives whether that was for want of money: the customer then
 * stands at the chooser, and there is no failure to tell.
 */
export function* askForPayment(errorCodeList: readonly string[] = []) {
  const { amount, purchase, isOrdered } = yield* select((state: RootState) => state.selectPayment);
  if (!errorCodeList.includes('PAYMENT_REFUSED') || !isOrdered || !purchase || !amount) return false;
  // Whoever has paid already isn't asked again: the refusal has another reason.
  if (!(yield* readWallet()) || (yield* select(isInWalletSelector, amount))) return false;

  yield* put(setPaymentAmount(amount, purchase));
  Toast.showError(t('SelectPayment.notCovered'));
  navigate(paymentFlows[purchase.during].chooser);
  return true;
}
