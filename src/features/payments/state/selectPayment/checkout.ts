import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { fetchCustomerWalletSaga, isLoggedInSelector } from '@/features/account/state';
import { isFinalOrderState } from '@/features/lines/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { getCurrentRoute, navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { paymentFlows } from '../flows';
import { creditLeftOver } from '../wallet/leftOver';
import { triggerNextAction } from '../wallet/triggerNextAction';
import { setPaymentAmount, type checkOut } from './actions';
import { canSkipSelectPayment, isInWalletSelector } from './selectors';

/**
 * Money may have come or gone since the last read: a credit that took long, or a purchase on another device. Gives false,
 * after a toast, when it can't be read, or when a payment made at the gateway isn't credited: it would be paid again.
 */
function* readWallet() {
  if (!(yield* select(isLoggedInSelector))) return true;
  const { owed, refused } = yield* creditLeftOver();
  if (owed > 0) Toast.showPending(t('SelectPayment.purchasePaymentPendingNotify'));
  if (owed > 0 || refused > 0) return false;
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

/** Before a choice of how to pay: whose money may still come is asked whether to pay once more. */
async function mayPay() {
  if (!(await isPaymentPending())) return true;
  const words = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  const payAgain = t('SelectPayment.unconfirmed.payAgain');
  const buttons = [t('SelectPayment.unconfirmed.wait'), payAgain];
  return (await dialog.show({ ...words, buttons, isDismissable: true })) === payAgain;
}

export function* checkOutSaga({ payload }: ReturnType<typeof checkOut>) {
  const { amount, orderAtOnce, payment, ...purchase } = payload;
  yield* put(setPaymentAmount(amount, { ...purchase, page: getCurrentRoute() }));

  // Only credits can stand in for the payment that a voucher demands: it may have been made, and have come late.
  const isCovered = payment ? isInWalletSelector : canSkipSelectPayment;
  function* prepareToPay() {
    return (yield* readWallet()) && ((yield* select(isCovered, amount)) || (yield* call(mayPay)));
  }
  if (!(yield* select(isCovered, amount))) {
    const isReady = yield* whileLoading('checkOut', () => untilPageIsLeft(prepareToPay));
    if (!isReady) return;
  }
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
