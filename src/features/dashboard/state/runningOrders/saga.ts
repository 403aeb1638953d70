import { eventChannel } from 'redux-saga';
import { call, put, select, takeEvery } from 'typed-redux-saga';

import { orderNews, platformNow, responseCache, velmoraApi, type OrderNews, type ProductOrder } from '@/platform';
import type { RootState } from '@/services/store';

import { orderEnded, orderGoesOn, orderSent, runningOrdersRead } from './actions';
import type { EndedOrder } from './ends';
import { isFinalOrderState, runningOrderOf } from './runningOrder';
import { runningOrdersSelector } from './selectors';

/** In milliseconds. What runs longer is a number on its way from another operator, which has a card of its own. */
const LONGEST_RUN = 86_400_000;

const sameDate =
  ({ orderDate }: Pick<ProductOrder, 'orderDate'>) =>
  (other: Pick<ProductOrder, 'orderDate'>) =>
    other.orderDate === orderDate;

/** Stores which of the listed orders run. Gives those that have ended, and whose end nobody has told. */
export function* storeRunningOrders(listed: readonly ProductOrder[]) {
  const known = yield* select(runningOrdersSelector);
  const untold = yield* select((state: RootState) => state.untoldOrders);
  const orders = listed.flatMap(order => {
    const kept = runningOrderOf(order);
    return kept ? [{ ...kept, uuid: order.uuid, state: order.state }] : [];
  });

  const running = orders.filter(
    ({ state, orderDate }) => !isFinalOrderState(state) && orderDate > platformNow() - LONGEST_RUN,
  );
  // What was read before shows the customer's data as it was.
  if (running.length > 0 && known.length === 0) responseCache.expectChange();
  yield* put(runningOrdersRead(running.map(({ state, ...order }) => order)));

  const ended = orders.filter(order => {
    const running = known.find(sameDate(order));
    return isFinalOrderState(order.state) && (running ? !running.isAwaited : untold.includes(order.orderDate));
  });
  // The platform lists an order from the moment at which it takes it.
  const neverTaken = known.filter(order => !order.isAwaited && !order.uuid && !listed.some(sameDate(order)));
  return [
    ...ended.map(({ state, ...order }): EndedOrder => ({ ...order, isCompleted: state === 'COMPLETED' })),
    ...neverTaken.map((order): EndedOrder => ({ ...order, isCompleted: false })),
  ];
}

/** Asks the platform what runs now. Throws when it can't be read. */
export function* readRunningOrders() {
  return yield* storeRunningOrders(yield* call([velmoraApi, 'fetchPendingProductOrders']));
}

function* storeNews({ order, state, uuid }: OrderNews) {
  const running = runningOrderOf(order);
  if (!running) return;
  const { orderDate } = running;
  if (state === 'sent') yield* put(orderSent(running));
  if (state === 'accepted') yield* put(orderGoesOn({ orderDate, uuid }));
  if (state === 'unknown') yield* put(orderGoesOn({ orderDate, isAwaited: false }));
  if (state === 'refused') yield* put(orderEnded({ orderDate }));
}

export function* runningOrdersSaga() {
  yield* takeEvery(eventChannel<OrderNews>(orderNews.add), storeNews);
}
