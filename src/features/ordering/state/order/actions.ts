import { createAction } from '@reduxjs/toolkit';

/** Stores the order whose end the result page waits for. Without a uuid, there is no such order. */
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
