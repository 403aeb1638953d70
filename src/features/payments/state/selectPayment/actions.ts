import { createAction, type Action } from '@reduxjs/toolkit';

import type { Purchase, SelectedPaymentMethod } from './types';

/** Stores the amount to pay, in cents, and what it buys. Without a purchase it tops up the wallet. */
export const setPaymentAmount = createAction(
  'SET_PAYMENT_AMOUNT',
  (amount: number, purchase: Purchase | null = null) => ({ payload: { amount: Math.round(amount), purchase } }),
);

export const setPaymentMethod = createAction('SET_PAYMENT_METHOD', (method: SelectedPaymentMethod | null) => ({
  payload: { method },
}));

export const setIsDuringActivation = createAction('SET_IS_DURING_ACTIVATION', (isDuringActivation: boolean) => ({
  payload: { isDuringActivation },
}));

/** The stored purchase is paid for, and its order starts now. */
export const purchaseOrdered = createAction('PURCHASE_ORDERED');

/** Whether an activation must wait for the identity check. If it is paid for already, its purchase is kept until then. */
export const activationDelayed = createAction<boolean>('ACTIVATION_DELAYED');

/** The money for the stored purchase has reached the wallet. */
export const purchaseCredited = createAction('PURCHASE_CREDITED');

interface Checkout extends Omit<Purchase, 'page'> {
  /** In cents, after the voucher's discount. */
  readonly amount: number;
  /** Replaces `order` if the customer needn't make a payment first. */
  readonly orderAtOnce?: Action;
  /** Starts the payment that her voucher demands. She then can't choose another one. */
  readonly payment?: Action;
}

/** The customer has pressed "Buy". If the platform can charge her, the order starts at once; if not, she pays first. */
export const checkOut = createAction('CHECK_OUT', (checkout: Checkout) => ({ payload: checkout }));
