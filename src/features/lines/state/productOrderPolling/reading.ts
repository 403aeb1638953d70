import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, race, select, take } from 'typed-redux-saga';

import { fetchCustomerWalletSaga } from '@/features/account/state';
import {
  isFinalOrderState,
  isOrderEnd,
  orderEnded,
  orderEndedLate,
  orderGoesOn,
  orderSent,
  runningOrdersSelector,
  type OrderKind,
} from '@/features/dashboard/state';
import { responseCache, velmora, type ProductOrder } from '@/platform';
import type { RouteName } from '@/services/navigation';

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
  // What was read while the order ran shows the customer's data from before it.
  if (isFinalOrderState(state)) responseCache.invalidate();
  else responseCache.expectChange();
  const { orderDate, takesCredits } =
    (yield* select(runningOrdersSelector)).find(running => running.uuid === uuid) ?? {};
  if (!orderDate) return;
  // Whoever tells the failure says what is in the credits again.
  if (state === 'FAILED' && takesCredits) {
    yield* race([call(fetchCustomerWalletSaga, { silent: true }), delay(POLLING_INTERVAL)]);
  }
  if (isFinalOrderState(state)) yield* put(orderEnded({ orderDate, isCompleted: state === 'COMPLETED' }));
  else yield* put(orderGoesOn({ orderDate, isAwaited: false }));
}

/** Waits so many milliseconds at most for an order's end, and gives the order as it was read last, if it was. */
export function* waitForOrder(uuid: string | null | undefined, limit: number) {
  const last: { order?: ProductOrder } = {};
  if (uuid) yield* race([call(followOrder, uuid, last), delay(limit)]);
  if (uuid) yield* leaveOrder(uuid, last.order?.state);
  else responseCache.expectChange();
  return last.order;
}

const isEndOf = (orderDate: number) => (action: Action) => isOrderEnd(action) && action.payload.orderDate === orderDate;

/**
 * For the pages that ask for patience with the last order of that kind: waits for its end, which they show. Nothing else
 * tells it while one of them is in front. Gives nothing when another order leaves: they are closed by then.
 */
export function* lateEndOf(kind: OrderKind, ...pages: readonly RouteName[]) {
  const orders = (yield* select(runningOrdersSelector)).filter(order => order.kind === kind);
  if (orders.length === 0) return undefined;
  const orderDate = Math.max(...orders.map(order => order.orderDate));
  yield* put(orderGoesOn({ orderDate, pages }));
  const { ended } = yield* race({
    ended: take<ReturnType<typeof orderEnded | typeof orderEndedLate>>(isEndOf(orderDate)),
    next: take(orderSent.type),
  });
  if (!ended) yield* put(orderGoesOn({ orderDate, pages: undefined }));
  // Any other end has been told by a worker or a question.
  return ended && orderEndedLate.match(ended) ? ended.payload : undefined;
}
