import { createAction } from '@reduxjs/toolkit';

export const setOrderUuid = createAction('SIGNUP_SET_ORDER_UUID', (uuid?: string | null) => ({ payload: { uuid } }));

/** Without values, the followed order is forgotten. */
export const setOrderStateForUuid = createAction(
  'SIGNUP_SET_ORDER_STATE_FOR_UUID',
  (state?: string | null, uuid?: string | null) => ({ payload: { state, uuid } }),
);

export const setSignUpIsLoggedIn = createAction('SIGNUP_SET_REQUIRED_LOGIN', (isLoggedIn: boolean) => ({
  payload: { isLoggedIn },
}));

export const setSignUpRequiredVerification = createAction(
  'SIGNUP_SET_REQUIRED_VERIFICATION',
  (requiredVerification: boolean) => ({ payload: { requiredVerification } }),
);
