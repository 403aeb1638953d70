import { createAction, type Action } from '@reduxjs/toolkit';

import type { Purchase, SelectedPaymentMethod } from './types';

/** In cents, and what they buy. Without a purchase they are credited to the wallet. */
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

/** The stored purchase goes to the platform: there is nothing more to pay for it. */
export const purchaseOrdered = createAction('PURCHASE_ORDERED');

/** The money for the stored purchase has reached the wallet. */
export const purchaseCredited = createAction('PURCHASE_CREDITED');

interface Checkout extends Omit<Purchase, 'page'> {
  /** In cents, what a voucher leaves to pay. */
  readonly amount: number;
  /** Stands in for `order` where nothing has to be paid first. */
  readonly orderAtOnce?: Action;
  /** Starts the one payment that a voucher demands, in place of a choice. */
  readonly payment?: Action;
}

/** The press that buys: at once where the platform can take the amount by itself, else once it is paid. */
export const checkOut = createAction('CHECK_OUT', (checkout: Checkout) => ({ payload: checkout }));
