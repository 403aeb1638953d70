import { all, call, put, select, take } from 'typed-redux-saga';

import { readReturnedCredits } from '@/features/account/state';
import { responseCache, velmora, velmoraApi } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { getRootRouteNames } from '@/services/navigation';
import { onLatest, whileLoading } from '@/services/store';

import { updateOrders, refreshAfterOrder } from '../orders/actions';
import { hasNewEnd, updatesFromList, ordersSelector, runningOrdersSelector } from '../orders/selectors';
import { fetchAll, fetchAllFailure, fetchAllSuccess, normaliseSubscriptions } from './actions';

/** There, having no current line means that a new one is being activated. Its order must not land on an old one. */
function isActivationInFront() {
  const routes = getRootRouteNames();
  return routes.lastIndexOf('activate') > routes.lastIndexOf('connected');
}

/** Shows nothing of a failure: whoever asked for the lines decides. */
function* fetchAllSubscriptionsSaga() {
  yield* whileLoading('fetchAllSubscriptions', function* () {
    try {
      const known = yield* select(ordersSelector);
      const { lines, listed } = yield* all({
        lines: call([velmora, 'getSubscriptions']),
        // The lines' own read needs them too, and takes them from the cache.
        listed: call([velmoraApi, 'fetchPendingProductOrders']),
      });
      const news = updatesFromList(listed, known);
      const hasEnd = yield* select(hasNewEnd, news);
      if (hasEnd) responseCache.invalidate();
      if (hasEnd) yield* readReturnedCredits();
      // These may have been read just before an order ended.
      const subscriptions = hasEnd ? yield* call([velmora, 'getSubscriptions']) : lines;
      yield* put(updateOrders(news));
      yield* put(fetchAllSuccess(normaliseSubscriptions(subscriptions), isActivationInFront()));
      if ((yield* select(runningOrdersSelector)).length > 0) responseCache.expectChange();
      if (hasEnd) yield* put(refreshAfterOrder());
    } catch (error) {
      yield* put(setError('fetchAllSubscriptions', { type: 'FAILED' }));
      yield* put(fetchAllFailure(error));
    }
  });
}

/** For other workers: asks for the lines, waits for the newest load and answers whether it succeeded. */
export function* reloadSubscriptions() {
  yield* put(fetchAll());
  return fetchAllSuccess.match(yield* take([fetchAllSuccess.type, fetchAllFailure.type]));
}

export function* subscriptionsSaga() {
  yield* onLatest(fetchAll, fetchAllSubscriptionsSaga);
}
