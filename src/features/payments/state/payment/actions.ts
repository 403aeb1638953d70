import { createAction } from '@reduxjs/toolkit';

import type { PaymentTransaction } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

export interface PaymentInfo {
  readonly braintreeNonce: string;
}

export const setPaymentInfo = createAction('SIGNUP_SET_PAYMENT_INFO', (paymentInfo: PaymentInfo) => ({
  payload: { paymentInfo },
}));

export const setPaymentBraintreeClientToken = createAction(
  'SIGNUP_SET_PAYMENT_BRAINTREE_CLIENT_TOKEN',
  (braintreeClientToken: string) => ({ payload: { braintreeClientToken } }),
);

/** Loads the payment history. With `silent`, a failure shows no toast. */
export const fetchPayments = createFlatAction('FETCH_PAYMENTS', (options: { silent?: boolean } = {}) => options);

export const fetchPaymentsSuccess = createFlatAction(
  ActionTypes.FETCH_PAYMENTS_SUCCESS,
  (payments: readonly PaymentTransaction[]) => ({ payments }),
);

export const togglePaymentItem = createFlatAction(ActionTypes.TOGGLE_PAYMENT_ITEM, (paymentId: string) => ({
  paymentId,
}));

/** Both times read "DD/MM/YYYY HH:mm:ss.SSS", on the device's clock. Without an end the period runs until now. */
export const getEmailStatement = createAction('TRIGGER_EMAIL_STATEMENT', (startTime: string, endTime?: string) => ({
  payload: { startTime, endTime },
}));
