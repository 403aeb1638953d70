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
  /**
   * What the amount buys. Null for a wallet top-up. Stored from the press until the worker that orders it has finished,
   * or has put it aside as `delayed`.
   */
  readonly purchase: Purchase | null;
  readonly isOrdered: boolean;
  /** An activation that is paid for, while its order waits for the identity check. No page may see it as a purchase. */
  readonly delayed: Pick<SelectPaymentState, 'amount' | 'purchase'> | null;
  /** The money for the last purchase went into the wallet first. If the purchase fails, it is still there. */
  readonly isCredited: boolean;
  /** What the customer has chosen in the wallet's top-up form. */
  readonly method: SelectedPaymentMethod | null;
  /** Whether the last pending payment was for an activation. */
  readonly isDuringActivation: boolean | null;
}

const nothingToPay = { amount: null, purchase: null, isOrdered: false };

const initialState: SelectPaymentState = {
  ...nothingToPay,
  delayed: null,
  isCredited: false,
  method: null,
  isDuringActivation: null,
};

/** Puts a paid activation aside, or takes it up again, unless the customer has begun another payment meanwhile. */
function afterDelay(state: SelectPaymentState, isDelayed: boolean): SelectPaymentState {
  const { amount, purchase, isOrdered, delayed } = state;
  if (!isDelayed) {
    const resumed = amount === null && delayed ? { ...delayed, isOrdered: true } : undefined;
    return { ...state, ...resumed, delayed: null };
  }
  const isPaid = isOrdered && purchase?.during === 'activation';
  return isPaid ? { ...state, ...nothingToPay, delayed: { amount, purchase } } : state;
}

export const selectPaymentReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPaymentAmount, (state, { payload }) => ({ ...state, ...payload, isOrdered: false, isCredited: false }))
    .addCase(purchaseCredited, state => ({ ...state, isCredited: true }))
    .addCase(purchaseOrdered, state => ({ ...state, isOrdered: true }))
    .addCase(activationDelayed, (state, { payload }) => afterDelay(state, payload))
    // Deletes the purchase when the worker that orders it has finished. No action says so, but the worker then clears the
    // loading key of the flow. If it has sent the customer to the payment chooser, the purchase stays: it isn't ordered.
    .addCase(setLoading, (state, { payload: { page, isLoading } }) => {
      const { purchase, isOrdered } = state;
      const hasEnded = purchase && isOrdered && !isLoading && page === paymentFlows[purchase.during].key;
      return hasEnded ? { ...state, ...nothingToPay } : state;
    })
    .addMatcher(isAnyOf(setPaymentMethod, setIsDuringActivation), (state, { payload }) => ({ ...state, ...payload })),
);
