import type { Action } from '@reduxjs/toolkit';

import type { CatalogPlan, OptionGroups } from '@/platform';

import { updateChangePlanDate } from '../subscription/actions';
import {
  fetchAllPlansFailure,
  fetchAllPlansRequest,
  fetchAllPlansSuccess,
  fetchAvailableOptionsFailure,
  fetchAvailableOptionsRequest,
  fetchAvailableOptionsSuccess,
} from './actions';

/** The options that can be added to the base plan. Empty until the first answer; a failed reload keeps the old ones. */
type AvailableOptionsState = Partial<OptionGroups> & Readonly<{ failure?: boolean }>;

export function availableOptionsReducer(state: AvailableOptionsState = {}, action: Action): AvailableOptionsState {
  if (fetchAvailableOptionsRequest.match(action)) return { ...state, failure: false };
  if (fetchAvailableOptionsSuccess.match(action)) return action.payload.options;
  if (fetchAvailableOptionsFailure.match(action)) return { ...state, failure: true };
  return state;
}

interface PlansState {
  /** The first plan is the base plan of every new offer. */
  readonly data: readonly CatalogPlan[];
  readonly fetching: boolean;
  readonly failure: boolean;
  /** When a change of plan takes effect: a number is a date, any other value means at once. */
  readonly changePlanDate?: 'now' | number | null;
}

const noPlans: PlansState = { data: [], fetching: true, failure: false, changePlanDate: 'now' };

export function plansReducer(state = noPlans, action: Action): PlansState {
  if (fetchAllPlansRequest.match(action)) return { ...state, fetching: true, failure: false };
  if (fetchAllPlansSuccess.match(action)) return { data: action.payload.plans, fetching: false, failure: false };
  if (fetchAllPlansFailure.match(action)) return { ...state, fetching: false, failure: true };
  if (updateChangePlanDate.match(action)) return { ...state, changePlanDate: action.date };
  return state;
}
