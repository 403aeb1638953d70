import { eventChannel } from 'redux-saga';
import { call, delay, fork, put, race, select, take, takeEvery } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { fetchCustomer, ownerIdSelector } from '@/features/account/state';
import { orderNews, platformNow, responseCache, velmoraApi, type ClientNews } from '@/platform';
import { getRootRouteNames, untilPageIsLeft } from '@/services/navigation';
import { onEvery, onLatest, resetCustomerData, type RootState } from '@/services/store';

import { currentSubscriptionSelector } from '../dashboard/currentLineSelectors';
import { readCurrentLine } from '../dashboard/saga';
import { fetchAll } from '../subscriptions/actions';
import { isSubscriptionOFF } from '../subscriptions/predicates';
import { isFetchingSelector, subscriptionByOuidSelector } from '../subscriptions/selectors';
import { refreshAfterOrder, updateOrder, updateOrders } from './actions';
import { leaveWaitingPages, watchForEnds } from './ends';
import type { OrderRecord } from './record';
import { hasNewEnd, runningOrdersSelector, updatesFromList } from './selectors';
import { subjectOf } from './subject';

/** In milliseconds. */
const SHORTEST_PAUSE = 2000;

/**
 * Reads the platform's list after a pause, or as soon as the customer opens another page. If an order has ended, loads
 * the lines again. That load records the end, and then `watchForEnds` tells the customer.
 */
function* checkOrders(orders: readonly OrderRecord[]) {
  const age = platformNow() - Math.max(...orders.map(({ orderDate }) => orderDate));
  yield* untilPageIsLeft(function* () {
    yield* delay(Math.max(age / 5, SHORTEST_PAUSE));
  });
  const listed = yield* call(() => orElse(null, () => velmoraApi.fetchPendingProductOrders()));
  const hasEnd = listed && (yield* select(hasNewEnd, updatesFromList(listed, orders)));
  if (!hasEnd || (yield* select(isFetchingSelector))) return;
  responseCache.invalidate();
  yield* put(fetchAll());
}

/** Checks the orders for which no worker waits until they have ended. The longer they run, the longer the pauses. */
function* watchUnawaitedOrders() {
  while (true) {
    const orders = (yield* select(runningOrdersSelector)).filter(({ isAwaited }) => !isAwaited);
    const change = take([updateOrders.type, resetCustomerData.type]);
    yield* orders.length > 0 ? race([call(checkOrders, orders), change]) : change;
  }
}

/** Reads again what the pages show. Doesn't select the line, as that would also change the line of a chosen reward. */
function* refreshAfterOrderSaga() {
  // During an activation the customer's record may hold data of a scanned document, which a read would replace.
  if (getRootRouteNames().at(-1) === 'connected') yield* put(fetchCustomer());
  const line = yield* select(currentSubscriptionSelector);
  if (line) yield* readCurrentLine(line);
}

function* recordClientNews({ order, ...news }: ClientNews) {
  const subject = subjectOf(order);
  if (!subject) return;
  const { orderDate } = subject;
  if (news.is !== 'sent') return yield* put(updateOrder(orderDate, news));
  const line = yield* select((state: RootState) => subscriptionByOuidSelector(state, subject.line ?? ''));
  const turnsLineOn = subject.kind === 'plan' && line && isSubscriptionOFF(line);
  const owner = yield* select(ownerIdSelector);
  yield* put(updateOrder(orderDate, { is: 'sent', order: { ...subject, turnsLineOn, owner } }));
}

export function* ordersSaga() {
  yield* takeEvery(eventChannel<ClientNews>(orderNews.add), recordClientNews);
  yield* onEvery(refreshAfterOrder, refreshAfterOrderSaga);
  yield* fork(watchUnawaitedOrders);
  yield* onLatest(updateOrders, leaveWaitingPages);
  yield* fork(watchForEnds);
}
