import { createAction } from '@reduxjs/toolkit';

export const setOrderUuid = createAction('SIGNUP_SET_ORDER_UUID', (uuid?: string | null) => ({ payload: { uuid } }));

/** Without values, the followed order is forgotten. */
export const setOrderStateForUuid = createAction(
  'SIGNUP_SET_ORDER_STATE_FOR_UUID',
  (state?: string | null, uuid?: string | null) => ({ payload: { state, uuid } }),
);

/** Without a value, there is nothing more to wait for. */
export const setPlacedOrderUuid = createAction('SIGNUP_SET_PLACED_ORDER_UUID', (placedUuid?: string | null) => ({
  payload: { placedUuid },
}));

export const setSignUpIsLoggedIn = createAction('SIGNUP_SET_REQUIRED_LOGIN', (isLoggedIn: boolean) => ({
  payload: { isLoggedIn },
}));

export const setSignUpRequiredVerification = createAction(
  'SIGNUP_SET_REQUIRED_VERIFICATION',
  (requiredVerification: boolean) => ({ payload: { requiredVerification } }),
);
