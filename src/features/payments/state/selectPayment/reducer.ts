import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { setLoading } from '@/services/loadingStatus';

import {
  purchaseCredited,
  purchaseOrdered,
  setIsDuringActivation,
  setPaymentAmount,
  setPaymentMethod,
} from './actions';
import { paymentFlows } from './flows';
import type { Purchase, SelectedPaymentMethod } from './types';

interface SelectPaymentState {
  /** Of the payment about to be made, in whole cents. */
  readonly amount: number | null;
  /** What the amount buys, from the press to the end of its order. */
  readonly purchase: Purchase | null;
  readonly isOrdered: boolean;
  /** The last purchase was paid into the wallet. Should it have failed, the money is still there. */
  readonly isCredited: boolean;
  /** What the wallet form pays with. */
  readonly method: SelectedPaymentMethod | null;
  /** Whether the last pending payment was for an activation. */
  readonly isDuringActivation: boolean | null;
}

const nothingToPay = { amount: null, purchase: null, isOrdered: false };

const initialState: SelectPaymentState = { ...nothingToPay, isCredited: false, method: null, isDuringActivation: null };

export const selectPaymentReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPaymentAmount, (state, { payload }) => ({ ...state, ...payload, isOrdered: false, isCredited: false }))
    .addCase(purchaseCredited, state => ({ ...state, isCredited: true }))
    .addCase(purchaseOrdered, state => ({ ...state, isOrdered: true }))
    .addCase(setLoading, (state, { payload: { page, isLoading } }) => {
      const { purchase, isOrdered } = state;
      const hasEnded = purchase && isOrdered && !isLoading && page === paymentFlows[purchase.during].key;
      return hasEnded ? { ...state, ...nothingToPay } : state;
    })
    .addMatcher(isAnyOf(setPaymentMethod, setIsDuringActivation), (state, { payload }) => ({ ...state, ...payload })),
);
