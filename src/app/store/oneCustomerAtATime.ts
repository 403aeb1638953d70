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
 * A sign-in or a registration first ends the session that the app holds; a flow may sign its own customer in again.
 * No worker could do this: the reset would cancel it.
 */
export const oneCustomerAtATime: Middleware = store => next => action => {
  const isSomebodyElse =
    beginsSessionInFlow(action) && !isSameAddress(action.payload.email, customerEmailSelector(store.getState()));
  const dispatch: AppDispatch = store.dispatch;
  if (isSomebodyElse || beginsSession(action)) dispatch(endHeldSession());
  return next(action);
};
