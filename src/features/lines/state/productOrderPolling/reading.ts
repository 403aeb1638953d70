import { call, delay, put, race, select } from 'typed-redux-saga';

import { isFinalOrderState, orderEnded, orderGoesOn, runningOrdersSelector } from '@/features/dashboard/state';
import { responseCache, velmora, type ProductOrder } from '@/platform';

const POLLING_INTERVAL = 2000;

/** Reads an order until it has ended. What it reads last outlives a wait that is cut off. */
function* followOrder(uuid: string, last: { order?: ProductOrder }) {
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

/** Whoever waited for the order knows its end, or leaves it to the next read of all orders. */
export function* leaveOrder(uuid: string, state?: string) {
  const { orderDate } = (yield* select(runningOrdersSelector)).find(running => running.uuid === uuid) ?? {};
  if (!orderDate) return;
  if (isFinalOrderState(state)) yield* put(orderEnded({ orderDate, isCompleted: state === 'COMPLETED' }));
  else yield* put(orderGoesOn({ orderDate, isAwaited: false }));
}

/** Waits so many milliseconds at most for an order's end, and gives the order as it was read last, if it was. */
export function* waitForOrder(uuid: string | null | undefined, limit: number) {
  const last: { order?: ProductOrder } = {};
  if (uuid) yield* race([call(followOrder, uuid, last), delay(limit)]);
  // What was read while the order ran shows the customer's data from before it.
  if (isFinalOrderState(last.order?.state)) responseCache.invalidate();
  else responseCache.expectChange();
  if (uuid) yield* leaveOrder(uuid, last.order?.state);
  return last.order;
}
