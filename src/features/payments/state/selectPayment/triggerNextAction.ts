import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { purchaseOrdered } from './actions';
import { purchaseToPaySelector } from './selectors';

/** Orders the stored purchase. Call it while the payment's key is still set: the order's key takes over. */
export function* triggerNextAction(orderAtOnce?: Action) {
  const purchase = yield* select(purchaseToPaySelector);
  if (!purchase) return;
  yield* put(purchaseOrdered());
  // Copies: what the store holds is frozen, and the library marks the actions that it puts.
  for (const action of [...purchase.basket, orderAtOnce ?? purchase.order]) yield* put({ ...action });
}
