import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { t } from '@/i18n';
import { Toast, toastOutlet } from '@/services/toast';

import { purchaseOrdered } from './actions';
import { isPaymentRunningSelector, purchaseToPaySelector } from './selectors';

/**
 * Wraps a worker that starts a payment, so that it ignores a press while another payment runs. Hides a toast that says
 * that an earlier order is still being processed: while it shows, the customer wouldn't read why this payment has
 * failed. Any other toast stays. If it came while the card form was open, the customer hasn't read it yet.
 */
export function unlessPaymentRuns<Press>(worker: (press: Press) => unknown) {
  return function* (press: Press) {
    if (yield* select(isPaymentRunningSelector)) return;
    if (toastOutlet.current()?.isPending) Toast.hide();
    yield* call(worker, press);
  };
}

/** Returns whether there is something to pay. If not, shows an error toast. */
export function checkAmount(amount: number | null): amount is number {
  const isPayable = amount !== null && amount > 0;
  if (!isPayable) Toast.showError(t('error.default'));
  return isPayable;
}

/**
 * Orders the stored purchase. Call it while the payment's loading key is still set, so that no other payment can start
 * before the order sets its own key.
 */
export function* triggerNextAction(orderAtOnce?: Action) {
  const purchase = yield* select(purchaseToPaySelector);
  if (!purchase) return;
  yield* put(purchaseOrdered());
  // Copies, because redux-saga writes a mark into each action that it puts, and the store's objects are frozen.
  for (const action of [...purchase.basket, orderAtOnce ?? purchase.order]) yield* put({ ...action });
}
