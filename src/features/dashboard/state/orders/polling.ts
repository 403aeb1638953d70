import { call, delay, put, race, select, spawn, take, type SagaGenerator } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { untilActive } from '@/device/phone/untilActive';
import { readReturnedCredits } from '@/features/account/state';
import { responseCache, velmora, type ProductOrder } from '@/platform';
import { isOn, type RouteName } from '@/services/navigation';
import { resetCustomerData } from '@/services/store';

import { fetchAll } from '../subscriptions/actions';
import { updateOrder, updateOrders } from './actions';
import type { EndOfOrder } from './outcome';
import { hasUntoldEnd } from './record';
import { ordersSelector, runningOrdersSelector } from './selectors';
import { endOfState, type OrderKind } from './subject';

const POLLING_INTERVAL = 2000;

/** Notes the end once the customer is back in the app. Its record stays until then, so a restart tells her of it, too. */
function* endWhenBack(orderDate: number, phase: 'completed' | 'failed') {
  yield* call(untilActive);
  yield* put(updateOrder(orderDate, { is: 'ended', phase }));
  yield* put(fetchAll());
}

/** Ends the wait for an order: notes how it ended, or leaves that to the next read of all orders. */
export function* endOrderWait(uuid: string, state?: string) {
  const phase = endOfState(state);
  // What was read while the order ran shows the customer's data from before it.
  if (phase) responseCache.invalidate();
  else responseCache.expectChange();
  const order = (yield* select(runningOrdersSelector)).find(running => running.uuid === uuid);
  if (!order) return;
  if (phase && appState.current() !== 'active') {
    yield* spawn(() => race([call(() => endWhenBack(order.orderDate, phase)), take(resetCustomerData.type)]));
  } else {
    yield* put(updateOrder(order.orderDate, phase ? { is: 'ended', phase } : { is: 'unknown' }));
  }
}

/** Reads an order until it has ended. `last` gets each answer, and keeps the latest when this worker is cancelled. */
function* readUntilEnd(uuid: string, last: { order?: ProductOrder }) {
  while (true) {
    try {
      const order = yield* call([velmora, 'getProductOrderBySandBoxUuid'], uuid);
      if (order) last.order = order;
    } catch {
      // A failed read says nothing about the order.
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
    yield* endOrderWait(uuid, last.order?.state);
  }
}

const POLLING_LIMIT = 10_000;

/** Waits at most `limit` milliseconds for an order's end. Returns the order as last read, or undefined if no read worked. */
export function* waitForOrder(uuid: string | null | undefined, limit: number) {
  const last: { order?: ProductOrder } = {};
  const takesCredits = (yield* select(runningOrdersSelector)).find(order => order.uuid === uuid)?.takesCredits;
  if (uuid) yield* followOrder(uuid, last, limit);
  else responseCache.expectChange();
  if (takesCredits && endOfState(last.order?.state) === 'failed') yield* readReturnedCredits();
  return last.order;
}

/** Waits up to ten seconds for an accepted order and returns its end. The caller tells the customer. Never throws. */
export function* triggerProductOrderPolling(uuid: string): SagaGenerator<EndOfOrder> {
  return endOfState((yield* waitForOrder(uuid, POLLING_LIMIT))?.state) ?? 'unknown';
}

/**
 * Waits until the last order of that kind has ended, for the pages that ask the customer for patience with it. They show
 * the end. If the customer has left them, a notice tells her instead.
 */
export function* waitForLateEnd(kind: OrderKind, ...pages: readonly RouteName[]) {
  const running = (yield* select(runningOrdersSelector)).filter(order => order.kind === kind);
  const orderDate = Math.max(...running.map(order => order.orderDate));
  let order = running.find(each => each.orderDate === orderDate);
  while (order && !hasUntoldEnd(order)) {
    const { payload } = yield* take<ReturnType<typeof updateOrders>>(updateOrders.type);
    // The customer has sent another order, so those pages are closed or show that one.
    if (payload.some(news => news.is === 'sent')) return undefined;
    order = (yield* select(ordersSelector)).find(each => each.orderDate === orderDate);
  }
  if (order && isOn(...pages)) yield* put(updateOrder(orderDate, { is: 'told' }));
  return order;
}
