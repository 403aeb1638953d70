import { createReducer } from '@reduxjs/toolkit';

import type { RootState } from '@/services/store';

import { signInSuccess } from './actions';

/** This token is never stored on the phone. The platform client keeps the one that survives a restart. */
interface AuthRecord {
  readonly token: string | null;
}

export const authReducer = createReducer<AuthRecord>({ token: null }, builder =>
  builder.addCase(signInSuccess, (_, { payload }) => ({ token: payload.token ?? null })),
);

export const isLoggedInSelector = (state: RootState) => Boolean(state.auth.token);
