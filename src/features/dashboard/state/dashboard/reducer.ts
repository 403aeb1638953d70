import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { GlyphName } from '@/kit/icons/Icon';

import { dismissSnackbar, showSnackbar } from './actions';

export interface SnackbarState {
  readonly visibility: boolean;
  readonly content: string | null;
  readonly type: string;
  /** In milliseconds. */
  readonly duration: number;
  readonly iconName?: GlyphName;
}

export interface DashboardState {
  readonly snackbar: SnackbarState;
}

const initialState: DashboardState = {
  snackbar: { visibility: false, content: null, type: 'success', duration: 3000 },
};

export const dashboardReducer = createReducer(initialState, builder =>
  builder.addMatcher(isAnyOf(showSnackbar, dismissSnackbar), (state, { payload }) => {
    state.snackbar = { ...state.snackbar, ...payload };
  }),
);
