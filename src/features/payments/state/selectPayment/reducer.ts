import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { purchaseCredited, setIsDuringActivation, setPaymentAmount, setPaymentMethod } from './actions';
import type { SelectedPaymentMethod } from './types';

export interface SelectPaymentState {
  /** Of the payment about to be made, in whole cents. */
  readonly amount: number | null;
  /** What the wallet form pays with. */
  readonly method: SelectedPaymentMethod | null;
  /** Whether the last pending payment was for an activation. */
  readonly isDuringActivation: boolean | null;
  /** How many purchases have been paid into the wallet. A chooser that sees it rise has done its work. */
  readonly creditCount: number;
}

const initialState: SelectPaymentState = { amount: null, method: null, isDuringActivation: null, creditCount: 0 };

export const selectPaymentReducer = createReducer(initialState, builder =>
  builder
    .addCase(purchaseCredited, state => ({ ...state, creditCount: state.creditCount + 1 }))
    .addMatcher(isAnyOf(setPaymentAmount, setPaymentMethod, setIsDuringActivation), (state, { payload }) => ({
      ...state,
      ...payload,
    })),
);
