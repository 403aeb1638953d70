import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { setLoading } from '@/services/loadingStatus';

import {
  activationDelayed,
  purchaseCredited,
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
  /** The purchase is ordered, but the order isn't sent yet. */
  readonly isDelayed: boolean;
  /** The money for the last purchase went into the wallet first. If the purchase fails, it is still there. */
  readonly isCredited: boolean;
  /** What the customer has chosen in the wallet's top-up form. */
  readonly method: SelectedPaymentMethod | null;
  /** Whether the last pending payment was for an activation. */
  readonly isDuringActivation: boolean | null;
}

const nothingToPay = { amount: null, purchase: null, isOrdered: false, isDelayed: false };

const initialState: SelectPaymentState = { ...nothingToPay, isCredited: false, method: null, isDuringActivation: null };

export const selectPaymentReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPaymentAmount, (state, { payload }) => ({
      ...state,
      ...nothingToPay,
      ...payload,
      isCredited: false,
    }))
    .addCase(purchaseCredited, state => ({ ...state, isCredited: true }))
    .addCase(purchaseOrdered, state => ({ ...state, isOrdered: true }))
    .addCase(activationDelayed, (state, { payload }) => ({
      ...state,
      isDelayed: payload && state.isOrdered && state.purchase?.during === 'activation',
    }))
    // Deletes the purchase when the worker that orders it has finished. No action says so, but the worker then clears the
    // loading key of the flow. The purchase stays if the worker has sent the customer to the payment chooser, as it isn't
    // ordered then, and if the order waits for her identity check.
    .addCase(setLoading, (state, { payload: { page, isLoading } }) => {
      const { purchase, isOrdered, isDelayed } = state;
      const hasEnded = purchase && isOrdered && !isDelayed && !isLoading && page === paymentFlows[purchase.during].key;
      return hasEnded ? { ...state, ...nothingToPay } : state;
    })
    .addMatcher(isAnyOf(setPaymentMethod, setIsDuringActivation), (state, { payload }) => ({ ...state, ...payload })),
);
