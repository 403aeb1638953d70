/*
 * Defines the actions that load, clear and select a line's usage. A fetch action starts a saga,
 * which puts the request action and then success or failure for the reducer. Flat actions carry
 * their fields on the action itself, the others in `payload`, and the reducer relies on this
 * difference.
 */
import { createAction } from '@reduxjs/toolkit';

import type { Ouid, Period, Usage, UsageAggregate, UsageBucket } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Loads the buckets of the current line. `number` is its phone number. */
export const fetchUsages = createAction('FETCH_USAGES', (number: string) => ({ payload: { number } }));
export const fetchUsagesRequest = createAction(ActionTypes.FETCH_USAGES_REQUEST);
export const fetchUsagesSuccess = createFlatAction(
  ActionTypes.FETCH_USAGES_SUCCESS,
  (usages: readonly UsageBucket[] | null) => ({ usages }),
);
export const fetchUsagesFailure = createFlatAction(ActionTypes.FETCH_USAGES_FAILURE, (error: unknown) => ({ error }));
/**
 * Counts as a successful answer without buckets, so it also ends the loading state and clears an
 * earlier failure.
 */
export const clearUsages = () => fetchUsagesSuccess([]);

// The actions below are for a history of the line's usage. No screen shows one yet.

/** Without an id, this is about the current line. */
type HistoryQuery = Period & { readonly id?: Ouid };

export const fetchDetailedUsages = createAction<HistoryQuery>('FETCH_DETAILED_USAGES');
export const fetchDetailedUsagesRequest = createAction(ActionTypes.FETCH_DETAILED_USAGES_REQUEST);
export const fetchDetailedUsagesSuccess = createFlatAction(
  ActionTypes.FETCH_DETAILED_USAGES_SUCCESS,
  (detailedUsages: readonly Usage[]) => ({ detailedUsages }),
);
/**
 * Carries the error as `payload`, unlike `fetchUsagesFailure`, whose error is read from
 * `action.error`.
 */
export const fetchDetailedUsagesFailure = createAction<unknown>(ActionTypes.FETCH_DETAILED_USAGES_FAILURE);

/**
 * The saga takes out `id` and passes the rest, `period` included, on as the query.
 */
export const fetchUsageAggregate = createAction<HistoryQuery & { readonly period: string }>('FETCH_USAGE_AGGREGATE');
export const fetchUsageAggregateRequest = createAction(ActionTypes.FETCH_USAGE_AGGREGATE_REQUEST);
export const fetchUsageAggregateSuccess = createFlatAction(
  ActionTypes.FETCH_USAGE_AGGREGATE_SUCCESS,
  (usageAggregate: readonly UsageAggregate[]) => ({ usageAggregate }),
);
export const fetchUsageAggregateFailure = createAction<unknown>(ActionTypes.FETCH_USAGE_AGGREGATE_FAILURE);

/**
 * Without a bucket this clears the selection, as `resetUsage` does.
 */
export const selectUsage = createAction('SELECT_USAGE', (usage?: UsageBucket) => ({ payload: { usage } }));
export const resetUsage = createAction(ActionTypes.RESET_USAGE);
export const updateUsageDisplayMode = createFlatAction(ActionTypes.UPDATE_USAGE_DISPLAY_MODE, (mode: string) => ({
  mode,
}));
