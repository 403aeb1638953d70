import { call, delay, put, race, select, spawn, take, type SagaGenerator } from 'typed-redux-saga';

import { appState } from '@/device/phone/appState';
import { untilActive } from '@/device/phone/untilActive';
import { readReturnedCredits } from '@/features/account/state';
import { responseCache, velmora, type ProductOrder } from '@/platform';
import { isOn, type RouteName } from '@/services/navigation';
import { resetCustomerData, withCleanUp } from '@/services/store';

import { fetchAll } from '../subscriptions/actions';
import { updateOrder, updateOrders } from './actions';
import type { EndOfOrder } from './outcome';
import { hasUntoldEnd } from './record';
import { ordersSelector, runningOrdersSelector } from './selectors';
import { endOfState, type OrderKind } from './subject';

const POLLING_INTERVAL = 2000;

/** Records the end once the customer is back in the app. If the app is closed before, the next start tells her. */
function* recordEndWhenBack(orderDate: number, phase: 'completed' | 'failed') {
  yield* call(untilActive);
  yield* put(updateOrder(orderDate, { is: 'ended', phase }));
  yield* put(fetchAll());
}

/** Ends a worker's wait for an order. Records how the order ended, or leaves that to the next read of all orders. */
export function* endOrderWait(uuid: string, state?: string) {
  const phase = endOfState(state);
  // The order has changed the customer's data, or will: the cached answers are from before that.
  if (phase) responseCache.invalidate();
  else responseCache.expectChange();
  const order = (yield* select(runningOrdersSelector)).find(running => running.uuid === uuid);
  if (!order) return;
  if (phase && appState.current() !== 'active') {
    yield* spawn(() => race([call(() => recordEndWhenBack(order.orderDate, phase)), take(resetCustomerData.type)]));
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
 * Reads an order until it has ended, but for at most `limit` milliseconds. Phones stop the app's timers while it is in
 * the background, and browsers slow them down in a hidden tab. The limit may then pass without a read, so the wait
 * starts again.
 */
function* followOrder(uuid: string, last: { order?: ProductOrder }, limit: number) {
  let wasAway = true;
  const unsubscribe = appState.subscribe(() => void (wasAway = true));
  function* follow() {
    while (wasAway && !endOfState(last.order?.state)) {
      wasAway = false;
      const start = Date.now();
      yield* race([call(readUntilEnd, uuid, last), delay(limit)]);
      // A laptop that sleeps doesn't report it.
      if (Date.now() - start > limit + POLLING_INTERVAL) wasAway = true;
    }
  }
  yield* withCleanUp(follow, function* () {
    unsubscribe();
    yield* endOrderWait(uuid, last.order?.state);
  });
}

const POLLING_LIMIT = 10_000;

/** Waits at most `limit` milliseconds for an order's end. Returns the order as last read, or undefined if not read. */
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
 * Waits until the newest order of this kind has ended, and returns it. For `pages` that ask the customer to wait, and
 * then show the end. If she has left them, a notice tells her instead. Returns undefined if she sends another order.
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
