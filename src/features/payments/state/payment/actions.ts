import { createAction } from '@reduxjs/toolkit';

import type { PaymentTransaction } from '@/platform';
import { ActionTypes, createFlatAction, type ReadOptions } from '@/services/store';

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

export type HistoryOptions = ReadOptions &
  Readonly<{
    /** Skips the read if the page before has just read the history. */
    unlessJustRead?: boolean;
  }>;

/** Loads the payment history. */
export const fetchPayments = createFlatAction('FETCH_PAYMENTS', (options: HistoryOptions = {}) => options);

export const fetchPaymentsSuccess = createFlatAction(
  ActionTypes.FETCH_PAYMENTS_SUCCESS,
  (payments: readonly PaymentTransaction[]) => ({ payments, readAt: Date.now() }),
);

export const togglePaymentItem = createFlatAction(ActionTypes.TOGGLE_PAYMENT_ITEM, (paymentId: string) => ({
  paymentId,
}));

/** Both times are "DD/MM/YYYY HH:mm:ss.SSS", in the device's time zone. Without `endTime` the period ends now. */
export const getEmailStatement = createAction('TRIGGER_EMAIL_STATEMENT', (startTime: string, endTime?: string) => ({
  payload: { startTime, endTime },
}));
