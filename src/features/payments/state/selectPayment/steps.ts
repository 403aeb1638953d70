import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { t } from '@/i18n';
import { Toast } from '@/services/toast';

import { purchaseOrdered } from './actions';
import { isPaymentRunningSelector, purchaseToPaySelector } from './selectors';

/** For the worker of a press: whichever page it came from, it starts no payment beside one that runs. */
export function unlessPaymentRuns<Press>(worker: (press: Press) => unknown) {
  return function* (press: Press) {
    if (!(yield* select(isPaymentRunningSelector))) yield* call(worker, press);
  };
}

/** Whether there is something to pay. A toast tells when there isn't. */
export function checkAmount(amount: number | null): amount is number {
  const isPayable = amount !== null && amount > 0;
  if (!isPayable) Toast.showError(t('error.default'));
  return isPayable;
}

/** Orders the stored purchase. Call it while the payment's key is still set: the order's key takes over. */
export function* triggerNextAction(orderAtOnce?: Action) {
  const purchase = yield* select(purchaseToPaySelector);
  if (!purchase) return;
  yield* put(purchaseOrdered());
  // Copies: what the store holds is frozen, and the library marks the actions that it puts.
  for (const action of [...purchase.basket, orderAtOnce ?? purchase.order]) yield* put({ ...action });
}
