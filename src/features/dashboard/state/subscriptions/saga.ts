import { call, put, take } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { getRootRouteNames } from '@/services/navigation';
import { onLatest, whileLoading } from '@/services/store';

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
      const subscriptions = yield* call([velmora, 'getSubscriptions']);
      yield* put(fetchAllSuccess(normaliseSubscriptions(subscriptions), isActivationInFront()));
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
