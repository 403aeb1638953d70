import { eventChannel } from 'redux-saga';
import { call, delay, fork, put, race, select, take, takeEvery } from 'typed-redux-saga';

import { fetchCustomer, ownerIdSelector } from '@/features/account/state';
import { orderNews, platformNow, responseCache, velmoraApi, type OrderNews } from '@/platform';
import { getRootRouteNames, untilPageIsLeft } from '@/services/navigation';
import { onEvery, onLatest, resetCustomerData } from '@/services/store';

import { currentSubscriptionSelector } from '../dashboard/currentLineSelectors';
import { readCurrentLine } from '../dashboard/saga';
import { fetchAll } from '../subscriptions/actions';
import {
  checkLeftOrders,
  isOrderEnd,
  orderEnded,
  orderGoesOn,
  orderSent,
  refreshAfterOrder,
  runningOrdersRead,
} from './actions';
import { runningOrderOf } from './runningOrder';
import { isFetchingSelector } from '../subscriptions/selectors';
import { leftOrdersSelector, orderNewsIn, turnsLineOnSelector } from './selectors';

/** One read of the platform's list. When an order has ended, the lines are read anew, which stores and tells it. */
function* checkLeftOrdersSaga() {
  // After a sign-out, whose change of page brings this about, the platform would refuse the read.
  if ((yield* select(leftOrdersSelector)).length === 0) return;
  try {
    const listed = yield* call([velmoraApi, 'fetchPendingProductOrders']);
    const { hasChange } = yield* select(orderNewsIn, listed);
    if (!hasChange || (yield* select(isFetchingSelector))) return;
    responseCache.invalidate();
    yield* put(fetchAll());
  } catch {
    // The next look may succeed.
  }
}

/** In milliseconds. */
const SHORTEST_PAUSE = 2000;

/** Looks after what no worker waits for: at each page, and the longer an order runs, the less often between them. */
function* watchLeftOrders() {
  while (true) {
    const left = yield* select(leftOrdersSelector);
    if (left.length === 0) {
      yield* take([orderGoesOn.type, isOrderEnd, runningOrdersRead.type]);
      continue;
    }
    const age = platformNow() - Math.max(...left.map(({ orderDate }) => orderDate));
    yield* race([
      untilPageIsLeft(function* () {
        yield* delay(Math.max(age / 5, SHORTEST_PAUSE));
      }),
      take([orderGoesOn.type, resetCustomerData.type]),
    ]);
    yield* put(checkLeftOrders());
  }
}

/** The pages in front show what the order has changed. Nobody has chosen a line: a reward's stays as it is. */
function* refreshAfterOrderSaga() {
  // During an activation the record may hold a scanned document.
  if (getRootRouteNames().at(-1) === 'connected') yield* put(fetchCustomer());
  const line = yield* select(currentSubscriptionSelector);
  if (line) yield* readCurrentLine(line);
}

function* storeNews({ order, state, uuid }: OrderNews) {
  const running = runningOrderOf(order);
  if (!running) return;
  const { orderDate } = running;
  if (state === 'sent') {
    const turnsLineOn = yield* select(turnsLineOnSelector, running);
    yield* put(orderSent({ ...running, turnsLineOn, owner: yield* select(ownerIdSelector) }));
  }
  if (state === 'accepted') yield* put(orderGoesOn({ orderDate, uuid }));
  if (state === 'unknown') yield* put(orderGoesOn({ orderDate, isAwaited: false }));
  if (state === 'refused' || state === 'lost') yield* put(orderEnded({ orderDate, isLost: state === 'lost' }));
}

export function* runningOrdersSaga() {
  yield* takeEvery(eventChannel<OrderNews>(orderNews.add), storeNews);
  yield* onLatest(checkLeftOrders, checkLeftOrdersSaga);
  yield* onEvery(refreshAfterOrder, refreshAfterOrderSaga);
  yield* fork(watchLeftOrders);
}
