import { createAction } from '@reduxjs/toolkit';

import type { OrderSubmissionResult } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Orders the offer for the current line: at once, or for its next renewal. */
export const changePlan = createAction('CHANGE_PLAN', (changeNow: boolean = false) => ({ payload: { changeNow } }));

/** Sets the date of a change of plan. Null means at once. */
export const updateChangePlanDate = createFlatAction('UPDATE_CHANGE_PLAN_DATE', (date: number | null) => ({ date }));

/** Cancels the plan that is booked for the next renewal. */
export const cancelPlanRequest = createAction('CANCEL_PLAN_REQUEST');

/** Turns the auto-renewal of the current line on or off. */
export const switchMode = createAction('SWITCH_PLAN_MODE', (mode: boolean) => ({ payload: { mode } }));

export const switchModeRequest = createAction(ActionTypes.SWITCH_MODE_REQUEST);
export const switchModeSuccess = createFlatAction(
  ActionTypes.SWITCH_MODE_SUCCESS,
  (response: OrderSubmissionResult) => ({
    response,
  }),
);
export const switchModeFailure = createAction(ActionTypes.SWITCH_MODE_FAILURE);
