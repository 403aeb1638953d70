import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { setLoading } from '@/services/loadingStatus';

import {
  purchaseCredited,
  purchaseDelayed,
  purchaseOrdered,
  setIsDuringActivation,
  setPaymentAmount,
  setPaymentMethod,
} from './actions';
import { paymentFlows } from './flows';
import type { Purchase, SelectedPaymentMethod } from './types';

interface SelectPaymentState {
  /** What the customer has to pay, in whole cents. */
  readonly amount: number | null;
  /** What the amount buys. Null for a wallet top-up. Stored from the press until the order has ended. */
  readonly purchase: Purchase | null;
  readonly isOrdered: boolean;
  /** The money for the last purchase went into the wallet first. If the purchase fails, it is still there. */
  readonly isCredited: boolean;
  /** What the customer has chosen in the wallet's top-up form. */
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
    .addCase(purchaseDelayed, state => ({ ...state, isOrdered: false }))
    // Deletes the purchase when the worker that orders it has finished. No action says so, but the worker then clears the
    // loading key of the flow. The purchase stays if it isn't ordered: the worker has sent the customer to the payment
    // chooser, or waits for her identity check.
    .addCase(setLoading, (state, { payload: { page, isLoading } }) => {
      const { purchase, isOrdered } = state;
      const hasEnded = purchase && isOrdered && !isLoading && page === paymentFlows[purchase.during].key;
      return hasEnded ? { ...state, ...nothingToPay } : state;
    })
    .addMatcher(isAnyOf(setPaymentMethod, setIsDuringActivation), (state, { payload }) => ({ ...state, ...payload })),
);
