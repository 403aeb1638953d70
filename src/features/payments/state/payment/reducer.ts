import type { Action } from '@reduxjs/toolkit';

import type { PaymentTransaction } from '@/platform';

import { fetchPaymentsSuccess, setPaymentBraintreeClientToken, setPaymentInfo, togglePaymentItem } from './actions';

type StoredPayment = PaymentTransaction & Readonly<{ folded: boolean }>;

interface PaymentState {
  /** The token of the card or account that the customer entered last. */
  readonly braintreeNonce: string;
  readonly braintreeClientToken?: string;
  /** Newest first. */
  readonly history: readonly StoredPayment[];
  readonly historyReadAt: number;
}

const initialState: PaymentState = { braintreeNonce: '', history: [], historyReadAt: 0 };

export function paymentReducer(state = initialState, action: Action): PaymentState {
  if (setPaymentInfo.match(action)) return { ...state, ...action.payload.paymentInfo };
  if (setPaymentBraintreeClientToken.match(action)) return { ...state, ...action.payload };
  if (fetchPaymentsSuccess.match(action)) {
    const history = action.payments.map(payment => ({ ...payment, folded: true }));
    return { ...state, history, historyReadAt: action.readAt };
  }
  if (togglePaymentItem.match(action)) {
    const history = state.history.map(payment =>
      payment.paymentRequests[0]?.transactionId === action.paymentId
        ? { ...payment, folded: !payment.folded }
        : payment,
    );
    return { ...state, history };
  }
  return state;
}
