import { createAction } from '@reduxjs/toolkit';

import type { FormattedSubscription, OrderSubmissionResult } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Makes a line current without loading anything for it. */
export const setCurrentSubscription = createFlatAction(
  'SET_CURRENT_SUBSCRIPTION',
  (subscription: FormattedSubscription) => ({ subscription }),
);

export const saveAsFirstSubscription = createAction(
  'SAVE_AS_FIRST_SUBSCRIPTION',
  (subscription: FormattedSubscription) => ({ payload: { subscription } }),
);

export const switchModeRequest = createAction(ActionTypes.SWITCH_MODE_REQUEST);
export const switchModeSuccess = createFlatAction(
  ActionTypes.SWITCH_MODE_SUCCESS,
  (response: OrderSubmissionResult) => ({
    response,
  }),
);
export const switchModeFailure = createAction(ActionTypes.SWITCH_MODE_FAILURE);
