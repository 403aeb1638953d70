import { createAction, isAnyOf } from '@reduxjs/toolkit';

import type { PaymentInfo } from '@/features/payments/state';
import { goToSignUp, type RouteName } from '@/services/navigation';

export const initializeSignUp = createAction('SIGNUP_INIT', (routeName?: RouteName) => ({ payload: { routeName } }));
export const initSimReplacement = createAction('SIGNUP_INIT_SIM_REPLACEMENT');

/** Sends the SIM order. The page of the same name is the checkout, where the customer confirms it. */
export const confirmPlan = createAction('SIGNUP_CONFIRM_PLAN');
export const confirmPlanSuccess = createAction('SIGNUP_CONFIRM_PLAN_SUCCESS');

/** Clears what an abandoned SIM order has left in the store. */
export const forgetSimOrder = createAction('FORGET_SIM_ORDER');

/** Whether an action begins or ends a SIM order. Reducers use it to forget the choices of the previous order. */
export const isBetweenOrders = isAnyOf(
  initializeSignUp,
  initSimReplacement,
  goToSignUp,
  confirmPlanSuccess,
  forgetSimOrder,
);

/** Waits for the end of the last SIM order. Despite its name, it opens no page: the result page dispatches it. */
export const redirectAfterOrderingSIM = createAction('SIGNUP_REDIRECT_AFTER_ORDERING_SIM');
export const openOrderCheckout = createAction('SIGNUP_OPEN_ORDER_CHECKOUT');

/** If a card is given, the customer pays with it. */
export const submitOrderCheckout = createAction('SIGNUP_SUBMIT_ORDER_CHECKOUT', (card?: PaymentInfo) => ({
  payload: card,
}));
