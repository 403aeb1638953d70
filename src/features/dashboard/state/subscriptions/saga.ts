import { all, call, put, select, take } from 'typed-redux-saga';

import { readReturnedCredits } from '@/features/account/state';
import { responseCache, velmora, velmoraApi } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { getRootRouteNames } from '@/services/navigation';
import { onLatest, whileLoading } from '@/services/store';

import { refreshAfterOrder, updateOrders } from '../orders/actions';
import { hasNewEnd, ordersSelector, runningOrdersSelector, updatesFromList } from '../orders/selectors';
import { fetchAll, fetchAllFailure, fetchAllSuccess, normaliseSubscriptions } from './actions';

/**
 * During an activation, no current line means that the customer activates a new one. Then no other line may become
 * current, as the order would be sent for that line.
 */
function isActivationInFront() {
  const routes = getRootRouteNames();
  return routes.lastIndexOf('activate') > routes.lastIndexOf('connected');
}

/** Shows no message when it fails. The caller decides on that. */
function* fetchAllSubscriptionsSaga() {
  yield* whileLoading('fetchAllSubscriptions', function* () {
    try {
      const known = yield* select(ordersSelector);
      const { lines, listed } = yield* all({
        lines: call([velmora, 'getSubscriptions']),
        // `getSubscriptions` needs these orders too, and takes them from the cache.
        listed: call([velmoraApi, 'fetchPendingProductOrders']),
      });
      const news = updatesFromList(listed, known);
      const hasEnd = yield* select(hasNewEnd, news);
      if (hasEnd) responseCache.invalidate();
      if (hasEnd) yield* readReturnedCredits();
      // The lines may have been read just before the order ended.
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

/** For other workers. Loads the lines, and returns whether that succeeded. */
export function* reloadSubscriptions() {
  yield* put(fetchAll());
  return fetchAllSuccess.match(yield* take([fetchAllSuccess.type, fetchAllFailure.type]));
}

export function* subscriptionsSaga() {
  yield* onLatest(fetchAll, fetchAllSubscriptionsSaga);
}
