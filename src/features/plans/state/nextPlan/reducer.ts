/*
 * Holds the booked plan of one line, together with how its latest read went.
 */
import type { Action } from '@reduxjs/toolkit';

import { forCurrentLine, type OfOneLine } from '@/features/dashboard/state';
import type { NextPlan } from '@/platform';

import { fetchNextPlanFailure, fetchNextPlanRequest, fetchNextPlanSuccess } from './actions';

interface NextPlanState extends OfOneLine {
  /** Also true until the first answer for this line. */
  readonly fetching: boolean;
  readonly failure: boolean;
  readonly data: NextPlan | null;
}

/**
 * Starts as fetching, so that the null in `data` isn't taken for the answer that no plan is
 * booked.
 */
const unknownPlan: NextPlanState = { subscriptionOuid: null, fetching: true, failure: false, data: null };

export function nextPlanReducer(state = unknownPlan, action: Action): NextPlanState {
  if (fetchNextPlanRequest.match(action)) return { ...state, fetching: true, failure: false };
  if (fetchNextPlanSuccess.match(action)) return { ...state, fetching: false, failure: false, data: action.nextPlan };
  // Keeps `data`, so a plan read earlier still counts as booked when `checkNextPlan` can't read it
  // again.
  if (fetchNextPlanFailure.match(action)) return { ...state, fetching: false, failure: true };
  return forCurrentLine(state, action, unknownPlan);
}
