import { createAction } from '@reduxjs/toolkit';

import type { PaymentMean } from '@/platform';

import type { PaymentInfo } from '../payment/actions';

// Each fetches a client token and opens the card page of its flow. It is ignored while a payment runs.
export const refreshPaymentDetailsDuringOrderSim = createAction('SIGNUP_REFRESH_PAYMENT_DURING_ORDER_SIM');
export const refreshPaymentDetailsDuringActivate = createAction('SIGNUP_REFRESH_PAYMENT_DURING_ACTIVATE');
export const refreshPaymentDetailsDuringCreditWallet = createAction('REFRESH_PAYMENT_DURING_CREDIT_WALLET');
export const refreshPaymentDetailsDuringTopUp = createAction('REFRESH_PAYMENT_DURING_TOP_UP');
export const refreshPaymentDetailsDuringRoaming = createAction('REFRESH_PAYMENT_DURING_ROAMING');
export const refreshPaymentDetailsDuringTurnBackOn = createAction('REFRESH_PAYMENT_DURING_TURN_BACK_ON');
export const refreshPaymentDetailsOnDashboard = createAction('REFRESH_PAYMENT_DETAILS_ON_DASHBOARD');

const withCard = (paymentInfo: PaymentInfo) => ({ payload: { paymentInfo } });

export const addPaymentMeanDuringOrderSim = createAction('SIGNUP_ADD_PAYMENT_MEAN_DURING_ORDER_SIM', withCard);
export const addPaymentMeanDuringActivate = createAction('SIGNUP_ADD_PAYMENT_MEAN_DURING_ACTIVATE', withCard);
export const addPaymentMeanDuringCreditWallet = createAction('ADD_PAYMENT_MEAN_DURING_CREDIT_WALLET', withCard);
export const addPaymentMeanDuringTopUp = createAction('ADD_PAYMENT_MEAN_DURING_TOP_UP', withCard);
export const addPaymentMeanDuringRoaming = createAction('ADD_PAYMENT_MEAN_DURING_ROAMING', withCard);
export const addPaymentMeanDuringTurnBackOn = createAction('ADD_PAYMENT_MEAN_DURING_TURN_BACK_ON', withCard);
export const changePaymentMeanOnDashboard = createAction('CHANGE_PAYMENT_MEAN_ON_DASHBOARD', withCard);

/** Null stands for the registered means. */
export const removePaymentMean = createAction('REMOVE_PAYMENT_MEAN', (paymentMean: PaymentMean | null = null) => ({
  payload: { paymentMean },
}));
