/*
 * Reports the read of the booked plan: its start, its answer, where null means that no plan is
 * booked, or its error.
 */
import { createAction } from '@reduxjs/toolkit';

import type { NextPlan } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

export const fetchNextPlanRequest = createAction(ActionTypes.FETCH_NEXT_PLAN_REQUEST);
export const fetchNextPlanSuccess = createFlatAction(
  ActionTypes.FETCH_NEXT_PLAN_SUCCESS,
  (nextPlan: NextPlan | null) => ({
    nextPlan,
  }),
);
export const fetchNextPlanFailure = createFlatAction(ActionTypes.FETCH_NEXT_PLAN_FAILURE, (error: unknown) => ({
  error,
}));
