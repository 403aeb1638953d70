import { createAction } from '@reduxjs/toolkit';

import type { FormattedSubscription, NextPlan } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Loads the change of plan that waits for the renewal of the current line. */
export const fetchNextPlan = createAction('FETCH_NEXT_PLAN', (subscription: FormattedSubscription) => ({
  payload: { subscription },
}));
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
