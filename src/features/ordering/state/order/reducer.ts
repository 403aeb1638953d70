import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { initSimReplacement, isBetweenOrders } from '../actions';
import { setPlacedOrderUuid, setSignUpIsLoggedIn, setSignUpRequiredVerification } from './actions';

interface SignUpOrderState {
  /** The accepted SIM order. It outlasts a wait, so that the result page can ask again. */
  readonly placedUuid?: string | null;
  /** Whether the customer was signed in when the flow began. Like the next, it decides how many steps are counted. */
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
