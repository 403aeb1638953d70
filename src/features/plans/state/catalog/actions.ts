/*
 * Defines the actions through which two reads of the catalogue, the options and the plans, are
 * started and reported. A plain fetch action asks for a read; its Request, Success and Failure
 * actions tell the reducers how far it has come.
 */
import { createAction } from '@reduxjs/toolkit';

import type { CatalogPlan, OptionGroups } from '@/platform';

/**
 * Keeps the caught value as it is, whatever its type, under `payload.error`.
 */
const withError = (error: unknown) => ({ payload: { error } });

export const fetchAvailableOptions = createAction('FETCH_AVAILABLE_OPTIONS');
/** Reads the options before their page opens. A failure shows no message, as that page reads them again. */
export const readAvailableOptionsAhead = createAction('READ_AVAILABLE_OPTIONS_AHEAD');
export const fetchAvailableOptionsRequest = createAction('FETCH_AVAILABLE_OPTIONS_REQUEST');
export const fetchAvailableOptionsSuccess = createAction(
  'FETCH_AVAILABLE_OPTIONS_SUCCESS',
  (options: OptionGroups) => ({ payload: { options } }),
);
export const fetchAvailableOptionsFailure = createAction('FETCH_AVAILABLE_OPTIONS_FAILURE', withError);

export const fetchAllPlans = createAction('FETCH_ALL_PLANS');
export const fetchAllPlansRequest = createAction('FETCH_ALL_PLANS_REQUEST');
export const fetchAllPlansSuccess = createAction('FETCH_ALL_PLANS_SUCCESS', (plans: readonly CatalogPlan[]) => ({
  payload: { plans },
}));
export const fetchAllPlansFailure = createAction('FETCH_ALL_PLANS_FAILURE', withError);
