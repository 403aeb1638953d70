import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { initSimReplacement, isBetweenOrders } from '../actions';
import { setPlacedOrderUuid, setSignUpIsLoggedIn, setSignUpRequiredVerification } from './actions';

interface SignUpOrderState {
  /** The accepted SIM order. It stays after the first wait, so that the result page can check it again. */
  readonly placedUuid?: string | null;
  /** Whether the customer was signed in at the start. This and `requiredVerification` set the number of steps. */
  readonly isLoggedIn: boolean;
  readonly requiredVerification: boolean;
  readonly isOrderingReplacementSim: boolean;
}

const initialState: SignUpOrderState = {
  isLoggedIn: false,
  requiredVerification: true,
  isOrderingReplacementSim: false,
};

export const signUpOrderReducer = createReducer(initialState, builder =>
  builder
    .addMatcher(isBetweenOrders, (order, action) => ({
      ...order,
      isOrderingReplacementSim: initSimReplacement.match(action),
    }))
    .addMatcher(
      isAnyOf(setPlacedOrderUuid, setSignUpIsLoggedIn, setSignUpRequiredVerification),
      (order, { payload }) => ({ ...order, ...payload }),
    ),
);
