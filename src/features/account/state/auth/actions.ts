import { createAction } from '@reduxjs/toolkit';

import type { FormName } from '@/services/forms';
import { ActionTypes } from '@/services/store';

export interface Credentials {
  readonly email: string;
  readonly password: string;
}

/** Every sign-in screen shows this form, so a failure lands on the one that was submitted. */
export const loginForm: FormName<Credentials> = 'login';

export const loginRequest = createAction<Credentials>('LOGIN_REQUEST');
export const loginDuringActivate = createAction<Credentials>('LOGIN_DURING_ACTIVATE');
export const loginDuringSignUp = createAction<Credentials>('LOGIN_DURING_SIGNUP');
export const signInSuccess = createAction<{ token?: string | null; externalId?: string }>(ActionTypes.SIGN_IN_SUCCESS);
