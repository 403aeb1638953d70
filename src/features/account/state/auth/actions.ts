import { createAction } from '@reduxjs/toolkit';

import type { FormName } from '@/services/forms';
import { ActionTypes } from '@/services/store';

export interface Credentials {
  readonly email: string;
  readonly password: string;
}

/** All sign-in screens use this form, so a failure shows on the screen that the customer has submitted. */
export const loginForm: FormName<Credentials> = 'login';

export const loginRequest = createAction<Credentials>('LOGIN_REQUEST');
export const loginDuringActivate = createAction<Credentials>('LOGIN_DURING_ACTIVATE');
export const loginDuringSignUp = createAction<Credentials>('LOGIN_DURING_SIGNUP');
export const signInSuccess = createAction<{ token?: string | null; externalId?: string }>(ActionTypes.SIGN_IN_SUCCESS);
