import { createAction, createReducer } from '@reduxjs/toolkit';

import type { OperationKey } from './keys';

export type { OperationKey };

export interface PageError {
  readonly type?: 'FAILED';
  readonly title?: string;
  readonly text?: string;
  readonly pageTitle?: string;
  /** True if the operation may still succeed. */
  readonly isPending?: boolean;
}

/** A record for a result page, a code, or null to clear an earlier error. */
type StoredError = PageError | string | null;

interface PageStatus {
  readonly isLoading?: boolean;
  readonly error?: StoredError;
}

type LoadingStatus = Partial<Record<OperationKey, PageStatus>>;

interface WithLoadingStatus {
  readonly loadingStatus: LoadingStatus;
}

export const setLoading = createAction('SET_LOADING', (page: OperationKey, isLoading: boolean) => ({
  payload: { page, isLoading },
}));

export const setError = createAction('SET_ERROR', (page: OperationKey, error: StoredError) => ({
  payload: { page, error },
  error: true,
}));

/** These pages show their placeholders from the start, before their first load has begun. */
export const initialState: LoadingStatus = {
  dashboard: { isLoading: true },
  dashboardContent: { isLoading: true },
  fetchArticles: { isLoading: true },
};

export const loadingStatusReducer = createReducer<LoadingStatus>(initialState, builder =>
  builder
    .addCase(setLoading, (state, { payload: { page, isLoading } }) => {
      state[page] = { ...state[page], isLoading };
    })
    .addCase(setError, (state, { payload: { page, error } }) => {
      state[page] = { ...state[page], error };
    }),
);

export const isLoadingSelector = (state: WithLoadingStatus, key: OperationKey) =>
  Boolean(state.loadingStatus[key]?.isLoading);

export const errorSelector = (state: WithLoadingStatus, key: OperationKey) => state.loadingStatus[key]?.error;

export const hasErrorSelector = (state: WithLoadingStatus, key: OperationKey) => Boolean(errorSelector(state, key));

/** Returns the stored error if it is a record for a result page. */
export function pageErrorSelector(state: WithLoadingStatus, key: OperationKey): PageError | undefined {
  const error = errorSelector(state, key);
  return error && typeof error === 'object' ? error : undefined;
}

export const errorTitleSelector = (state: WithLoadingStatus, key: OperationKey) => pageErrorSelector(state, key)?.title;
