/*
 * Gives the rest of the app its view of the loaded plans and options, with fallbacks for the time
 * before the first answer.
 */
import type { CatalogOption, Groups } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { isUpfrontPayment } from '../options';

/**
 * Shared, so that repeated calls return the same reference; a new `{}` each time would look like a
 * change.
 */
const NO_GROUPS: Groups<CatalogOption> = {};

export const hasAvailableOptionsSelector = (state: RootState) => state.availableOptions.creditableOptions !== undefined;

export const availableOptionsFailedSelector = (state: RootState) => Boolean(state.availableOptions.failure);

export const availableCreditableOptionsSelector = (state: RootState) =>
  state.availableOptions.creditableOptions ?? NO_GROUPS;

/** The add-ons. The item that pays a plan ahead is in the same list, but isn't one. */
export const availableServiceOptionsSelector = createSelector(
  [(state: RootState) => state.availableOptions.serviceOptions],
  (options = []) => options.filter(option => !isUpfrontPayment(option)),
);

/**
 * Undefined until plans have been loaded.
 */
export const planSelector = (state: RootState) => state.plans.data.at(0);

export const changePlanDateSelector = (state: RootState) => state.plans.changePlanDate;
