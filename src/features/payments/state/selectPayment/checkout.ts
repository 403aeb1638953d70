import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { fetchCustomerWalletSaga, isLoggedInSelector } from '@/features/account/state';
import { isFinalOrderState } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { getCurrentRoute, navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { paymentFlows } from '../flows';
import { isInCredits, isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import { endPayments, notArrivedText, settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { triggerNextAction } from '../wallet/triggerNextAction';
import { setPaymentAmount, type checkOut } from './actions';
import { isSureDespite, mayOrderAgain } from './question';
import { canSkipSelectPayment, isInWalletSelector, payerSelector } from './selectors';
import type { PaymentDuring } from './types';

/** Money may have come or gone since the last read: a credit that took long, or a purchase on another device. */
function* readWallet() {
  if (!(yield* select(isLoggedInSelector))) return true;
  responseCache.invalidate();
  return yield* fetchCustomerWalletSaga();
}

/** The bank has yet to confirm a payment, or the platform to credit it. */
async function isPaymentPending() {
  const orders = await orElse([], () => velmora.api.fetchPendingProductOrders());
  return orders.some(
    order =>
      !isFinalOrderState(order.state) && order.orderItems?.some(({ product }) => product.name === 'DIRECT_BANKING'),
  );
}

const isFor = (during: PaymentDuring) => (payment: BankPayment) => isTurnedDown(payment) && payment.during === during;

/** What to ask whoever may pay for the same a second time. Nothing where no payment is open. */
function doubtsAbout(payments: readonly BankPayment[], during: PaymentDuring, isPending: boolean) {
  const lost = payments.filter(isFor(during));
  if (lost.length > 0) {
    const text = `${notArrivedText(lost)} ${t('SelectPayment.notArrived.payAgain')}`;
    return { title: t('SelectPayment.notArrived.title'), text };
  }
  if (!isPending && !payments.some(isUnconfirmed)) return undefined;
  return { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
}

/** Before a new payment: whose money may still come is asked whether to pay once more. */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring, isPending = false) {
  const doubts = doubtsAbout(payments, during, isPending);
  if (!doubts) return true;
  if (!(yield* call(isSureDespite, doubts))) return false;
  // Nobody is asked a second time about money that won't come.
  yield* endPayments(isFor(during));
  return true;
}

export function* checkOutSaga({ payload }: ReturnType<typeof checkOut>) {
  const { amount, orderAtOnce, payment, ...purchase } = payload;
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));

  // Only credits can stand in for the payment that a voucher demands: it may have been made, and have come late.
  const isCovered = payment ? isInWalletSelector : canSkipSelectPayment;
  function* prepareToPay() {
    if (!(yield* mayOrderAgain(purchase.subject))) return false;
    if (amount <= 0) return true;
    const payments = yield* settleBankPayments();
    if (payments.length === 0 && (yield* select(isCovered, amount))) return true;
    if (!(yield* readWallet())) return false;
    if (!(yield* select(isInWalletSelector, amount))) yield* tellArrived(payments.filter(isInCredits));
    const isCoveredNow = yield* select(isCovered, amount);
    // What is in the credits already is paid nowhere again.
    if (isCoveredNow && (yield* select(payerSelector, amount)) !== 'registeredMean') return true;
    return yield* mayPay(payments, purchase.during, !isCoveredNow && (yield* call(isPaymentPending)));
  }
  if (!(yield* whileLoading('checkOut', () => untilPageIsLeft(prepareToPay)))) return;
  if (yield* select(isCovered, amount)) yield* triggerNextAction(orderAtOnce);
  else if (payment) yield* put(payment);
  else navigate(paymentFlows[purchase.during].chooser);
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
