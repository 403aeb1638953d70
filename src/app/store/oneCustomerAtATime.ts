import { isAnyOf, type Middleware } from '@reduxjs/toolkit';

import {
  customerEmailSelector,
  endHeldSession,
  loginDuringActivate,
  loginDuringSignUp,
  loginRequest,
} from '@/features/account/state';
import {
  triggerEmailValidation,
  triggerEmailValidationDuringActivate,
  triggerEmailValidationDuringOrderSIM,
} from '@/features/ordering/state';
import type { AppDispatch } from '@/services/store';

const beginsSession = isAnyOf(loginRequest, triggerEmailValidation);

const beginsSessionInFlow = isAnyOf(
  loginDuringActivate,
  loginDuringSignUp,
  triggerEmailValidationDuringActivate,
  triggerEmailValidationDuringOrderSIM,
);

const isSameAddress = (one: string, other = '') => one.trim().toLowerCase() === other.toLowerCase();

/**
 * Ends the current session before a sign-in or a registration. Only inside a SIM order or an activation may the same
 * customer sign in again without that. A worker couldn't do this, as the reset would cancel it.
 */
export const oneCustomerAtATime: Middleware = store => next => action => {
  const isSomebodyElse =
    beginsSessionInFlow(action) && !isSameAddress(action.payload.email, customerEmailSelector(store.getState()));
  const dispatch: AppDispatch = store.dispatch;
  if (isSomebodyElse || beginsSession(action)) dispatch(endHeldSession());
  return next(action);
};
