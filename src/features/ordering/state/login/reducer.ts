import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { forgetSimOrder } from '../actions';
import { setLogin, setValidationCode } from './actions';

export interface SignUpLogin {
  readonly email: string;
  /** Later steps of the flow sign in with it. Keep it only in memory: never persist, log or report it. */
  readonly password: string;
  readonly validationCode?: string;
}

const initialState: SignUpLogin = { email: '', password: '' };

export const signUpLoginReducer = createReducer(initialState, builder =>
  builder
    .addCase(forgetSimOrder, () => initialState)
    .addMatcher(isAnyOf(setLogin, setValidationCode), (login, { payload }) => ({ ...login, ...payload })),
);
