/*
 * Reads single fields of the dashboard's slice of the store. The plain selectors return the stored
 * reference itself and need no memo. Only the upfront options are memoized, because `filter` would
 * otherwise build a new array on each call. The selectors for one entry build on those for the
 * whole lists.
 */
import { createSelector, type RootState } from '@/services/store';

export const hasRefreshedAtLeastOnceSelector = (state: RootState) => state.dashboard.hasRefreshedAtLeastOnce;
export const isLoadedAheadSelector = (state: RootState) => state.dashboard.isLoadedAhead;
export const isRoadShowActivationSelector = (state: RootState) => state.dashboard.isRoadshowActivation;
export const snackbarSelector = (state: RootState) => state.dashboard.snackbar;

export const deeplinkSelector = (state: RootState) => state.dashboard.deeplink;
export const deeplinkParamsSelector = (state: RootState) => state.dashboard.deeplinkParams;

export const allOptionsSelector = (state: RootState) => state.dashboard.allOptions;

/** The discounts for paying several cycles in advance. Null until the catalogue is loaded. */
export const upfrontOptionsSelector = createSelector(
  [allOptionsSelector],
  catalog => catalog && (catalog.BONUS ?? []).filter(({ name }) => name.includes('UPFRONT_DISCOUNT')),
);

export const whatsNewSelector = (state: RootState) => state.dashboard.whatsnew;
export const dealsSelector = (state: RootState) => state.dashboard.deals;
/**
 * An empty list gives null just as an unset one does, so callers needn't tell the two apart.
 */
export const whatsNewDashboardSelector = (state: RootState) => whatsNewSelector(state)?.[0] ?? null;
export const dealsDashboradSelector = (state: RootState) => dealsSelector(state)?.[0] ?? null;
