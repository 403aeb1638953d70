import { call, put } from 'typed-redux-saga';

import { setOrderStateForUuid } from '@/features/ordering/state';
import { responseCache, velmora } from '@/platform';

export const POLLING_INTERVAL = 2000;

export const isFinalOrderState = (state?: string | null) => state === 'COMPLETED' || state === 'FAILED';

/** One read of a followed order, whose state goes into the store. */
export function* checkOrderForStatus(uuid: string) {
  const order = yield* call([velmora, 'getProductOrderBySandBoxUuid'], uuid);
  if (order) yield* put(setOrderStateForUuid(order.state, uuid));
  return order;
}

/** What was read while the order ran shows the customer's data from before it. */
export function refreshCacheAfterOrder(lastState?: string | null) {
  if (isFinalOrderState(lastState)) responseCache.invalidate();
  else responseCache.expectChange();
}
