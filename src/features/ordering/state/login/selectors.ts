import { customerSelector } from '@/features/account/state';
import { createSelector, type RootState } from '@/services/store';

import type { SignUpLogin } from './reducer';

const typedLogin = (state: RootState) => state.signUp.login;

export const emailSelector = (state: RootState) => typedLogin(state).email;
export const hasLoginInfoSelector = (state: RootState) => emailSelector(state) !== '';

/** The login that the customer has typed. If she has typed no email, it contains the email of her account. */
export const loginSelector = createSelector(
  [typedLogin, (state: RootState) => customerSelector(state)?.login?.email],
  (login, customerEmail): SignUpLogin => ({ ...login, email: login.email || customerEmail || '' }),
);
