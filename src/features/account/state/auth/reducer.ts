import { createReducer } from '@reduxjs/toolkit';

import type { RootState } from '@/services/store';

import { signInSuccess } from './actions';

/** Never persisted: the token that outlives a restart is the platform client's. */
interface AuthRecord {
  readonly token: string | null;
}

export const authReducer = createReducer<AuthRecord>({ token: null }, builder =>
  builder.addCase(signInSuccess, (_, { payload }) => ({ token: payload.token ?? null })),
);

export const isLoggedInSelector = (state: RootState) => Boolean(state.auth.token);
