import { AppConfig } from '@/config';
import { balanceSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { loyaltyPointsBalanceSelector } from '@/features/loyalty/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

import { paymentFlows } from './flows';

export const paymentAmountSelector = (state: RootState) => state.selectPayment.amount;

/** What the next payment buys. Null for credit alone, and from the moment at which the purchase has been ordered. */
export const purchaseToPaySelector = (state: RootState) =>
  state.selectPayment.isOrdered ? null : state.selectPayment.purchase;

/** What the next payment is for. */
export const duringSelector = (state: RootState) => purchaseToPaySelector(state)?.during ?? 'creditWallet';

/** Whether the money of a purchase that has just failed lies in the wallet, where it pays for the next try. */
export const isPurchaseCreditedSelector = (state: RootState) => state.selectPayment.isCredited;

/** The stored method outlives the wallet form, and the registered means may have been removed since. */
export function walletFormMethodSelector(state: RootState) {
  const { method } = state.selectPayment;
  return method === 'default' && !hasCustomPaymentMeanSelector(state) ? null : method;
}

/** The registered means is offered while the wallet is neither overdrawn nor full. */
export function canCreditFromMeanSelector(state: RootState) {
  const balance = balanceSelector(state) ?? 0;
  return hasCustomPaymentMeanSelector(state) && balance >= 0 && balance < AppConfig.maxWalletAmount * 100;
}

export const isDuringActivationSelector = (state: RootState) => Boolean(state.selectPayment.isDuringActivation);

/**
 * What pays for a purchase of `amount` (cents): the platform takes it from the points, or else from the credits, or else
 * charges the registered means. Only credits stand in for a payment that a voucher demands: it may have been made before.
 */
export function payerSelector(state: RootState, amount: number, isPaymentDemanded = false) {
  // Less than a cent is nothing to pay.
  const cents = Math.round(amount);
  if (!isPaymentDemanded && loyaltyPointsBalanceSelector(state) >= cents) return 'points';
  if (Math.max(balanceSelector(state) ?? 0, 0) >= cents) return 'credits';
  return !isPaymentDemanded && hasCustomPaymentMeanSelector(state) ? 'registeredMean' : 'choice';
}

const CHOICE_STEPS: readonly OperationKey[] = [
  'checkOut',
  'refreshPaymentDetails',
  'startMolpay',
  'startEWallet',
  'confirmPayment',
];

const ORDER_STEPS = Object.values(paymentFlows).map(({ key }) => key);

const isAnyLoading = (state: RootState, keys: readonly OperationKey[]) =>
  keys.some(key => isLoadingSelector(state, key));

/** The wallet's credit, or the purchase that it pays for, is with the platform. */
export const isOrderRunningSelector = (state: RootState) => isAnyLoading(state, ORDER_STEPS);

/** From the press that starts a payment to the end of its purchase. */
export const isCustomerPayingSelector = (state: RootState) =>
  isAnyLoading(state, CHOICE_STEPS) || isOrderRunningSelector(state);

/** Meanwhile no page may start a payment, nor while earlier ones at the bank are looked after by themselves. */
export const isPaymentRunningSelector = (state: RootState) =>
  isCustomerPayingSelector(state) || isLoadingSelector(state, 'tellBankPayments');
