/*
 * Creates the actions that the login reducer spreads over its state, so each leaves the other's
 * fields alone.
 */
import { createAction } from '@reduxjs/toolkit';

import type { Credentials } from '@/features/account/state';

export const setLogin = createAction('SIGNUP_SET_LOGIN', ({ email, password }: Credentials) => ({
  payload: { email, password },
}));

/**
 * Called without a code, this overwrites the stored one with undefined.
 */
export const setValidationCode = createAction('SIGNUP_SET_VALIDATION_CODE', (validationCode?: string) => ({
  payload: { validationCode },
}));
