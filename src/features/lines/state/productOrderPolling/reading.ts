import { call, delay, put, race, select, spawn, take, type SagaGenerator } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { untilActive } from '@/device/phone/untilActive';
import { readReturnedCredits } from '@/features/account/state';
import {
  endOfState,
  fetchAll,
  isEndNews,
  orderHeard,
  ordersHeard,
  ordersSelector,
  runningOrdersSelector,
  type OrderKind,
} from '@/features/dashboard/state';
import { responseCache, velmora, type ProductOrder } from '@/platform';
import { isOn, type RouteName } from '@/services/navigation';
import { resetCustomerData } from '@/services/store';

import type { EndOfOrder } from './outcome';

const POLLING_INTERVAL = 2000;

/** Whoever is away reads how it has ended when she is back. Until then its record stays, and a restart tells it anew. */
function* endWhenBack(orderDate: number, phase: 'completed' | 'failed') {
  yield* call(untilActive);
  yield* put(orderHeard(orderDate, { is: 'ended', phase }));
  yield* put(fetchAll());
}

/** Whoever waited for the order knows its end, or leaves it to the next read of all orders. */
export function* leaveOrder(uuid: string, state?: string) {
  const phase = endOfState(state);
  // What was read while the order ran shows the customer's data from before it.
  if (phase) responseCache.invalidate();
  else responseCache.expectChange();
  const order = (yield* select(runningOrdersSelector)).find(running => running.uuid === uuid);
  if (!order) return;
  if (phase && appState.current() !== 'active') {
    yield* spawn(() => race([call(() => endWhenBack(order.orderDate, phase)), take(resetCustomerData.type)]));
  } else {
    yield* put(orderHeard(order.orderDate, phase ? { is: 'ended', phase } : { is: 'unknown' }));
  }
}

/** Reads an order until it has ended. What it reads last outlives it. */
function* readUntilEnd(uuid: string, last: { order?: ProductOrder }) {
  while (true) {
    try {
      const order = yield* call([velmora, 'getProductOrderBySandBoxUuid'], uuid);
      if (order) last.order = order;
    } catch {
      // A missed read is no verdict: the order goes on.
    }
    if (endOfState(last.order?.state)) return;
    yield* delay(POLLING_INTERVAL);
  }
}

/**
 * Gives up after `limit` milliseconds. A phone lets no timer run while the app is away, and a browser hardly any in a
 * hidden tab: the limit has then passed without a read, so the wait begins anew.
 */
function* followOrder(uuid: string, last: { order?: ProductOrder }, limit: number) {
  try {
    let wasAway = true;
    while (wasAway && !endOfState(last.order?.state)) {
      const start = Date.now();
      yield* race([call(readUntilEnd, uuid, last), delay(limit)]);
      wasAway = Date.now() - start > limit + POLLING_INTERVAL;
    }
  } finally {
    yield* leaveOrder(uuid, last.order?.state);
  }
}

const POLLING_LIMIT = 10_000;

/** Waits so many milliseconds at most for an order's end, and gives the order as it was read last, if it was. */
export function* waitForOrder(uuid: string | null | undefined, limit: number) {
  const last: { order?: ProductOrder } = {};
  const takesCredits = (yield* select(runningOrdersSelector)).find(order => order.uuid === uuid)?.takesCredits;
  if (uuid) yield* followOrder(uuid, last, limit);
  else responseCache.expectChange();
  if (takesCredits && endOfState(last.order?.state) === 'failed') yield* readReturnedCredits();
  return last.order;
}

/** Waits up to ten seconds for an accepted order, and gives its end, which the caller tells. Never throws. */
export function* triggerProductOrderPolling(uuid: string): SagaGenerator<EndOfOrder> {
  return endOfState((yield* waitForOrder(uuid, POLLING_LIMIT))?.state) ?? 'unknown';
}

/**
 * For the pages that ask for patience with the last order of that kind: waits for its end, which they show. Whoever has
 * left them is told it elsewhere.
 */
export function* lateEndOf(kind: OrderKind, ...pages: readonly RouteName[]) {
  const running = (yield* select(runningOrdersSelector)).filter(order => order.kind === kind);
  const orderDate = Math.max(...running.map(order => order.orderDate));
  let order = running.find(each => each.orderDate === orderDate);
  while (order && !isEndNews(order)) {
    const { payload } = yield* take<ReturnType<typeof ordersHeard>>(ordersHeard.type);
    // They are closed by then, or show another order.
    if (payload.some(news => news.is === 'sent')) return undefined;
    order = (yield* select(ordersSelector)).find(each => each.orderDate === orderDate);
  }
  if (order && isOn(...pages)) yield* put(orderHeard(orderDate, { is: 'told' }));
  return order;
}
