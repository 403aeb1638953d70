/*
 * Loads the buckets, the detailed history and the aggregate of a line. Each worker puts a request
 * action before it calls the platform and turns the answer or the error into an action. Only the
 * bucket read checks afterwards that its line is still the current one, while the history reads
 * settle on a line before they start.
 */
import { call, put, select } from 'typed-redux-saga';

import { velmora, velmoraApi } from '@/platform';
import { onLatest } from '@/services/store';

import { currentSubscriptionIdSelector, currentSubscriptionLineSelector } from '../dashboard/currentLineSelectors';
import {
  fetchDetailedUsages,
  fetchDetailedUsagesFailure,
  fetchDetailedUsagesRequest,
  fetchDetailedUsagesSuccess,
  fetchUsageAggregate,
  fetchUsageAggregateFailure,
  fetchUsageAggregateRequest,
  fetchUsageAggregateSuccess,
  fetchUsages,
  fetchUsagesFailure,
  fetchUsagesRequest,
  fetchUsagesSuccess,
} from './actions';

function* fetchUsagesSaga({ payload: { number } }: ReturnType<typeof fetchUsages>) {
  yield* put(fetchUsagesRequest());
  // Both outcomes become actions here but are put later, so a late error of another line is
  // dropped just like a late answer.
  const outcome = yield* call(() => velmora.getUsages(number).then(fetchUsagesSuccess, fetchUsagesFailure));
  // The customer may have selected another line meanwhile.
  const line = yield* select(currentSubscriptionLineSelector);
  if (line?.number === number) yield* put(outcome);
}

function* fetchDetailedUsagesSaga({ payload: { id, ...period } }: ReturnType<typeof fetchDetailedUsages>) {
  const line = id ?? (yield* select(currentSubscriptionIdSelector));
  // Leaves before the request action, as nothing after it would reset the loading flag.
  if (!line) return;
  yield* put(fetchDetailedUsagesRequest());
  try {
    yield* put(fetchDetailedUsagesSuccess(yield* call([velmoraApi, 'fetchUsages'], line, period)));
  } catch (error) {
    yield* put(fetchDetailedUsagesFailure(error));
  }
}

function* fetchUsageAggregateSaga({ payload: { id, ...query } }: ReturnType<typeof fetchUsageAggregate>) {
  // A given id wins over the current line, and it is kept out of `query`.
  const line = id ?? (yield* select(currentSubscriptionIdSelector));
  if (!line) return;
  yield* put(fetchUsageAggregateRequest());
  try {
    yield* put(fetchUsageAggregateSuccess(yield* call([velmoraApi, 'fetchUsageAggregate'], line, query)));
  } catch (error) {
    yield* put(fetchUsageAggregateFailure(error));
  }
}

export function* usageSaga() {
  yield* onLatest(fetchUsages, fetchUsagesSaga);
  yield* onLatest(fetchDetailedUsages, fetchDetailedUsagesSaga);
  yield* onLatest(fetchUsageAggregate, fetchUsageAggregateSaga);
}
