/*
 * Keeps usage data in the store: the current line's buckets with the state of their loading, a
 * history, and what is selected for display. The buckets have a hand-written reducer, as one
 * action there changes several fields together, while the remaining parts are small independent
 * reducers. Request actions set the loading flags, and success and failure both clear them.
 */
import { combineReducers, createReducer, isAnyOf, type Action } from '@reduxjs/toolkit';

import type { Usage, UsageAggregate, UsageBucket } from '@/platform';
import { isRecord } from '@/services/records';

import { forCurrentLine, type OfOneLine } from '../dashboard/currentLine';
import { fetchAll } from '../subscriptions/actions';
import {
  fetchDetailedUsagesFailure,
  fetchDetailedUsagesRequest,
  fetchDetailedUsagesSuccess,
  fetchUsageAggregateFailure,
  fetchUsageAggregateRequest,
  fetchUsageAggregateSuccess,
  fetchUsagesFailure,
  fetchUsagesRequest,
  fetchUsagesSuccess,
  resetUsage,
  selectUsage,
  updateUsageDisplayMode,
} from './actions';

interface SummarizedUsages extends OfOneLine {
  /** True once a read for this line has ended, even if it failed. */
  readonly isAnswered: boolean;
  readonly fetching: boolean;
  readonly failure: boolean;
  /** True if the last read failed because the network's buckets couldn't be read. */
  readonly networkFailure: boolean;
  readonly data: readonly UsageBucket[];
}

/**
 * Also the base of each successful answer, so a flag added here goes back to its initial value on
 * every success.
 */
const noUsages: SummarizedUsages = {
  subscriptionOuid: null,
  isAnswered: false,
  fetching: false,
  failure: false,
  networkFailure: false,
  data: [],
};

/**
 * An error without a `url` gives the text "undefined" here and so counts as another kind of
 * failure.
 */
const isBucketRead = (error: unknown) => isRecord(error) && String(error.url).includes('networkBucket');

function summarizedUsages(state = noUsages, action: Action): SummarizedUsages {
  // The old buckets and `isAnswered` stay, so a page can go on showing data while it is read
  // again.
  if (fetchUsagesRequest.match(action)) return { ...state, fetching: true, failure: false };
  if (fetchUsagesSuccess.match(action)) {
    return { ...noUsages, subscriptionOuid: state.subscriptionOuid, isAnswered: true, data: action.usages ?? [] };
  }
  if (fetchUsagesFailure.match(action)) {
    // Keeps the last buckets, so `failure` can be true while there is still data.
    return { ...state, isAnswered: true, fetching: false, failure: true, networkFailure: isBucketRead(action.error) };
  }
  return forCurrentLine(state, action, noUsages);
}

/**
 * A new or failed request leaves the previous history in place, as only success replaces it. The
 * selected bucket is a copy of the choice outside the list, so new buckets don't update it, but
 * `fetchAll` clears it.
 */
export const usageReducer = combineReducers({
  summarizedUsages,
  isUsageAggregateFetching: createReducer(false, builder =>
    builder
      .addCase(fetchUsageAggregateRequest, () => true)
      .addMatcher(isAnyOf(fetchUsageAggregateSuccess, fetchUsageAggregateFailure), () => false),
  ),
  isDetailedUsagesFetching: createReducer(false, builder =>
    builder
      .addCase(fetchDetailedUsagesRequest, () => true)
      .addMatcher(isAnyOf(fetchDetailedUsagesSuccess, fetchDetailedUsagesFailure), () => false),
  ),
  usageAggregate: createReducer<readonly UsageAggregate[]>([], builder =>
    builder.addCase(fetchUsageAggregateSuccess, (_, { usageAggregate }) => usageAggregate),
  ),
  detailedUsages: createReducer<readonly Usage[]>([], builder =>
    builder.addCase(fetchDetailedUsagesSuccess, (_, { detailedUsages }) => detailedUsages),
  ),
  currentUsage: createReducer<UsageBucket | null>(null, builder =>
    builder
      .addCase(selectUsage, (_, { payload }) => payload.usage ?? null)
      .addMatcher(isAnyOf(resetUsage, fetchAll), () => null),
  ),
  displayMode: createReducer('daily', builder => builder.addCase(updateUsageDisplayMode, (_, { mode }) => mode)),
});

export type UsageState = ReturnType<typeof usageReducer>;
