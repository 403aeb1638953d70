import { call, delay } from 'typed-redux-saga';

import { responseCache, velmora, type ProductOrder } from '@/platform';

const POLLING_INTERVAL = 2000;

export const isFinalOrderState = (state?: string | null) => state === 'COMPLETED' || state === 'FAILED';

/** What a wait has read last. */
export interface OrderReading {
  order?: ProductOrder;
}

/** Reads an order until it has ended. */
export function* followOrder(uuid: string, last: OrderReading) {
  while (true) {
    try {
      const order = yield* call([velmora, 'getProductOrderBySandBoxUuid'], uuid);
      if (order) last.order = order;
    } catch {
      // A missed read is no verdict: the order goes on.
    }
    if (isFinalOrderState(last.order?.state)) return;
    yield* delay(POLLING_INTERVAL);
  }
}

/** What was read while the order ran shows the customer's data from before it. */
export function refreshCacheAfterOrder(lastState?: string | null) {
  if (isFinalOrderState(lastState)) responseCache.invalidate();
  else responseCache.expectChange();
}
