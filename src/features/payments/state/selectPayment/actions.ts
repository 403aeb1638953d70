import { createAction } from '@reduxjs/toolkit';

import type { SelectedPaymentMethod } from './types';

/** In cents. A page stores it before it opens a chooser or starts a payment. */
export const setPaymentAmount = createAction('SET_PAYMENT_AMOUNT', (amount: number) => ({
  payload: { amount: Math.round(amount) },
}));

export const setPaymentMethod = createAction('SET_PAYMENT_METHOD', (method: SelectedPaymentMethod | null) => ({
  payload: { method },
}));

export const setIsDuringActivation = createAction('SET_IS_DURING_ACTIVATION', (isDuringActivation: boolean) => ({
  payload: { isDuringActivation },
}));

/** The money for a purchase has reached the wallet. */
export const purchaseCredited = createAction('PURCHASE_CREDITED');
