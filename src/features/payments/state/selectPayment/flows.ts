import { createAction } from '@reduxjs/toolkit';

import { demandsBoostSelector } from '@/features/loyalty/state';
import type { OperationKey } from '@/services/loadingStatus';
import type { RouteName } from '@/services/navigation';
import type { RootState } from '@/services/store';

import type { PaymentInfo } from '../payment/actions';
import type { EWalletChannel, PurchaseDuring } from './types';

// The actions below pay the stored amount. While another payment runs, they are ignored.

const atGateway = (name: string) => ({
  startMolpay: createAction(`START_MOLPAY_${name}`),
  startEWallet: createAction(`START_EWALLET_${name}`, (channel: EWalletChannel) => ({ payload: { channel } })),
});

/** The first action gets a token and opens the card page. The second takes the card that the customer enters there. */
const byNewCard = (refresh: string, add: string, page: RouteName, issuePage: RouteName = 'cardRegistrationIssue') => ({
  refreshPaymentDetails: createAction(refresh),
  addPaymentMean: createAction(add, (paymentInfo: PaymentInfo) => ({ payload: { paymentInfo } })),
  page,
  issuePage,
});

interface PaymentFlow extends ReturnType<typeof atGateway> {
  readonly card: ReturnType<typeof byNewCard>;
  readonly chooser: RouteName;
  /**
   * The loading key that is set while the order runs for which the customer pays. When the key is cleared, the store
   * deletes the purchase (`selectPaymentReducer`).
   */
  readonly key: OperationKey;
}

const topUpCard = byNewCard('REFRESH_PAYMENT_DURING_TOP_UP', 'ADD_PAYMENT_MEAN_DURING_TOP_UP', 'newPaymentMeanTopUp');

/** The actions and pages of each payment flow. The stored purchase says how to order it. */
export const paymentFlows: Readonly<Record<'creditWallet' | PurchaseDuring, PaymentFlow>> = {
  creditWallet: {
    ...atGateway('CREDIT_WALLET'),
    card: byNewCard(
      'REFRESH_PAYMENT_DURING_CREDIT_WALLET',
      'ADD_PAYMENT_MEAN_DURING_CREDIT_WALLET',
      'newPaymentMeanCreditWallet',
    ),
    chooser: 'selectPaymentDuringCreditWallet',
    key: 'addMoney',
  },
  topUp: {
    ...atGateway('TOP_UP'),
    card: topUpCard,
    chooser: 'selectPaymentDuringTopUp',
    key: 'topUpConfirmation',
  },
  powerpass: {
    ...atGateway('POWER_PASS'),
    card: topUpCard,
    chooser: 'selectPaymentDuringPowerPass',
    key: 'topUpConfirmation',
  },
  roaming: {
    ...atGateway('ROAMING'),
    card: byNewCard('REFRESH_PAYMENT_DURING_ROAMING', 'ADD_PAYMENT_MEAN_DURING_ROAMING', 'newPaymentMeanRoaming'),
    chooser: 'selectPaymentDuringRoaming',
    key: 'topUpConfirmation',
  },
  turnBackOn: {
    ...atGateway('TURN_BACK_ON'),
    card: byNewCard(
      'REFRESH_PAYMENT_DURING_TURN_BACK_ON',
      'ADD_PAYMENT_MEAN_DURING_TURN_BACK_ON',
      'newPaymentMeanTurnBackOn',
    ),
    chooser: 'selectPaymentDuringTurnBackOn',
    key: 'changePlanConfirmation',
  },
  orderSim: {
    ...atGateway('ORDER_SIM'),
    card: byNewCard(
      'SIGNUP_REFRESH_PAYMENT_DURING_ORDER_SIM',
      'SIGNUP_ADD_PAYMENT_MEAN_DURING_ORDER_SIM',
      'payment',
      'cardRegistrationIssueDuringSignUp',
    ),
    chooser: 'selectPaymentDuringOrderSim',
    key: 'confirmPlan',
  },
  activation: {
    ...atGateway('ACTIVATION'),
    card: byNewCard(
      'SIGNUP_REFRESH_PAYMENT_DURING_ACTIVATE',
      'SIGNUP_ADD_PAYMENT_MEAN_DURING_ACTIVATE',
      'paymentDuringActivate',
      'cardRegistrationIssueDuringActivate',
    ),
    chooser: 'selectPaymentDuringActivation',
    key: 'activateSim',
  },
};

/**
 * Returns the action that pays if the customer has no choice: by the card that she has entered for this order, or by
 * Boost if her voucher demands it. Undefined if she may choose.
 */
export function demandedPayment(state: RootState, during: PurchaseDuring, card?: PaymentInfo) {
  const flow = paymentFlows[during];
  if (card) return flow.card.addPaymentMean(card);
  return demandsBoostSelector(state) ? flow.startEWallet('BOOST') : undefined;
}

/** For payments management, where the customer changes her card without paying. */
export const managedCard = byNewCard(
  'REFRESH_PAYMENT_DETAILS_ON_DASHBOARD',
  'CHANGE_PAYMENT_MEAN_ON_DASHBOARD',
  'newPaymentMean',
);
