import { createAction } from '@reduxjs/toolkit';

import type { GlyphName } from '@/kit/icons/Icon';
import type { FormattedCatalog, FormattedSubscription } from '@/platform';
import { createFlatAction } from '@/services/store';

import type { ContentItem } from './content';

export type DeeplinkParams = Readonly<Record<string, string>>;

const withData = <Data>(data: Data) => ({ payload: { data } });

export const selectSubscription = createAction(
  'SELECT_SUBSCRIPTION',
  (subscription?: FormattedSubscription | null, skipSavingAsFirstSubscription: boolean = false) => ({
    payload: { subscription, skipSavingAsFirstSubscription },
  }),
);

/** Makes a line current without loading anything for it. */
export const setCurrentSubscription = createFlatAction(
  'SET_CURRENT_SUBSCRIPTION',
  (subscription: FormattedSubscription) => ({ subscription }),
);

/** Puts the line first in the order that the platform stores, so that it is current at the next start on any device. */
export const saveAsFirstSubscription = createAction(
  'SAVE_AS_FIRST_SUBSCRIPTION',
  (subscription: FormattedSubscription) => ({ payload: { subscription } }),
);

/** Loads the plan to which the current line changes at its next renewal. */
export const fetchNextPlan = createAction('FETCH_NEXT_PLAN', (subscription: FormattedSubscription) => ({
  payload: { subscription },
}));

export const fetchDashboardData = createAction('FETCH_DASHBOARD_DATA');
export const fetchDashboardContentData = createAction('FETCH_DASHBOARD_CONTENT_DATA');
export const setHasRefreshedAtLeastOnce = createAction('SET_HAS_REFRESHED_AT_LEAST_ONCE');
export const setLoadedAhead = createAction<boolean>('SET_LOADED_AHEAD');
export const fetchRoamingBundles = createAction('FETCH_ROAMING_BUNDLES');
export const touchPlanFrame = createAction('TOUCH_PLAN_FRAME');

/** Keeps a link, as its path segments, until the customer is signed in. */
export const setDeeplink = createAction('SET_DEEPLINK', (deeplink: readonly string[], params: DeeplinkParams) => ({
  payload: { deeplink, params },
}));
export const clearDeeplink = createAction('CLEAR_DEEPLINK');

export const getAllOptions = createAction('GET_ALL_OPTIONS');
export const getAllOptionsSuccess = createAction('GET_ALL_OPTIONS_SUCCESS', withData<FormattedCatalog>);
export const getDeals = createAction('GET_DEALS', withData<readonly ContentItem[]>);
export const getWhatsNew = createAction('GET_WHATS_NEW', withData<readonly ContentItem[]>);

/** Stores that the customer doesn't want to see the celebration's promotion again. */
export const ackCny = createAction('ACK_CNY_PREFERENCE');

export const setRoadshowActivation = createAction('SET_ROADSHOW_ACTIVATION', (status: boolean) => ({
  payload: { status },
}));

export const showSnackbar = createAction(
  'SHOW_SNACKBAR',
  (content: string, type: string = 'success', duration: number = 3000, iconName?: GlyphName) => ({
    payload: { visibility: true, content, type, duration, iconName },
  }),
);

export const dismissSnackbar = createAction('DISMISS_SNACKBAR', () => ({
  payload: { visibility: false, content: null },
}));
