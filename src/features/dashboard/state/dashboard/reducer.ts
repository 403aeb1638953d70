import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { setLocale } from '@/i18n';
import type { GlyphName } from '@/kit/icons/Icon';
import type { FormattedCatalog, Ouid } from '@/platform';

import {
  clearDeeplink,
  dismissSnackbar,
  getAllOptionsSuccess,
  getDeals,
  getWhatsNew,
  setDeeplink,
  setHasRefreshedAtLeastOnce,
  setLoadedAhead,
  setRoadshowActivation,
  showSnackbar,
  type DeeplinkParams,
} from './actions';
import type { ContentItem } from './content';
import { currentLineAfter } from './currentLine';

interface SnackbarState {
  readonly visibility: boolean;
  readonly content: string | null;
  readonly type: string;
  /** In milliseconds. */
  readonly duration: number;
  readonly iconName?: GlyphName;
}

interface DashboardState {
  readonly currentSubscription: Ouid | null;
  /** True once the first load has ended, even if it failed. */
  readonly hasRefreshedAtLeastOnce: boolean;
  /** True if the dashboard was loaded before it opens, so that it needs no load of its own. */
  readonly isLoadedAhead: boolean;
  /** True if the customer signed in during an activation, and has ordered lines that are ready to be activated. */
  readonly isRoadshowActivation: boolean;
  readonly deeplink: readonly string[] | null;
  readonly deeplinkParams: DeeplinkParams;
  readonly allOptions: FormattedCatalog | null;
  /** Undefined until read. */
  readonly whatsnew?: readonly ContentItem[];
  readonly deals?: readonly ContentItem[];
  readonly snackbar: SnackbarState;
}

const initialState: DashboardState = {
  currentSubscription: null,
  hasRefreshedAtLeastOnce: false,
  isLoadedAhead: false,
  isRoadshowActivation: false,
  deeplink: null,
  deeplinkParams: {},
  allOptions: null,
  snackbar: { visibility: false, content: null, type: 'success', duration: 3000 },
};

export const dashboardReducer = createReducer(initialState, builder =>
  builder
    .addCase(setHasRefreshedAtLeastOnce, state => {
      state.hasRefreshedAtLeastOnce = true;
    })
    .addCase(setLoadedAhead, (state, { payload }) => {
      state.isLoadedAhead = payload;
    })
    .addCase(setDeeplink, (state, { payload: { deeplink, params } }) => ({
      ...state,
      deeplink,
      deeplinkParams: params,
    }))
    .addCase(clearDeeplink, state => ({ ...state, deeplink: null, deeplinkParams: {} }))
    .addCase(getAllOptionsSuccess, (state, { payload }) => ({ ...state, allOptions: payload.data }))
    .addCase(getDeals, (state, { payload }) => ({ ...state, deals: payload.data }))
    .addCase(getWhatsNew, (state, { payload }) => ({ ...state, whatsnew: payload.data }))
    // Both lists are in the app's language.
    .addCase(setLocale, state => ({ ...state, whatsnew: undefined, deals: undefined }))
    .addCase(setRoadshowActivation, (state, { payload }) => {
      state.isRoadshowActivation = payload.status;
    })
    .addMatcher(isAnyOf(showSnackbar, dismissSnackbar), (state, { payload }) => {
      state.snackbar = { ...state.snackbar, ...payload };
    })
    .addDefaultCase((state, action) => {
      state.currentSubscription = currentLineAfter(state.currentSubscription, action);
    }),
);
