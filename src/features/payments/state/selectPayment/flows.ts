import { createAction } from '@reduxjs/toolkit';

import { demandsBoostSelector } from '@/features/loyalty/state';
import type { OperationKey } from '@/services/loadingStatus';
import type { RouteName } from '@/services/navigation';
import type { RootState } from '@/services/store';

import type { PaymentInfo } from '../payment/actions';
import type { EWalletChannel, PurchaseDuring } from './types';

// Whatever starts a payment pays the stored amount, and is ignored while another payment runs.

const atGateway = (name: string) => ({
  startMolpay: createAction(`START_MOLPAY_${name}`),
  startEWallet: createAction(`START_EWALLET_${name}`, (channel: EWalletChannel) => ({ payload: { channel } })),
});

/** The first action opens the card's page with a fresh token, the second takes the card that was entered there. */
const byNewCard = (refresh: string, add: string, page: RouteName, issuePage: RouteName = 'cardRegistrationIssue') => ({
  refreshPaymentDetails: createAction(refresh),
  addPaymentMean: createAction(add, (paymentInfo: PaymentInfo) => ({ payload: { paymentInfo } })),
  page,
  issuePage,
});

interface PaymentFlow extends ReturnType<typeof atGateway> {
  readonly card: ReturnType<typeof byNewCard>;
  readonly chooser: RouteName;
  /** Set while the order for which the flow pays is with the platform. */
  readonly key: OperationKey;
}

const topUpCard = byNewCard('REFRESH_PAYMENT_DURING_TOP_UP', 'ADD_PAYMENT_MEAN_DURING_TOP_UP', 'newPaymentMeanTopUp');

/** What belongs to each kind of payment. How a purchase is ordered stands in the stored purchase itself. */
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

/** The one payment that is left for a purchase: by the card that was entered with it, or as its voucher demands. */
export function demandedPayment(state: RootState, during: PurchaseDuring, card?: PaymentInfo) {
  const flow = paymentFlows[during];
  if (card) return flow.card.addPaymentMean(card);
  return demandsBoostSelector(state) ? flow.startEWallet('BOOST') : undefined;
}

/** Of payments management, which pays nothing. */
export const managedCard = byNewCard(
  'REFRESH_PAYMENT_DETAILS_ON_DASHBOARD',
  'CHANGE_PAYMENT_MEAN_ON_DASHBOARD',
  'newPaymentMean',
);
