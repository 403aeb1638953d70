import { AppConfig } from '@/config';
import { balanceSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { promisedCreditsSelector } from '@/features/dashboard/state';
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

const paymentMethodSelector = (state: RootState) => state.selectPayment.method;

/** The stored method outlives the wallet form, and the registered means may have been removed since. */
export function walletFormMethodSelector(state: RootState) {
  const method = paymentMethodSelector(state);
  return method === 'default' && !hasCustomPaymentMeanSelector(state) ? null : method;
}

/** The registered means is offered while the wallet is neither overdrawn nor full. */
export function canCreditFromMeanSelector(state: RootState) {
  const balance = balanceSelector(state) ?? 0;
  return hasCustomPaymentMeanSelector(state) && balance >= 0 && balance < AppConfig.maxWalletAmount * 100;
}

export const isDuringActivationSelector = (state: RootState) => Boolean(state.selectPayment.isDuringActivation);

/** What a purchase may take from the wallet, in cents: not what is kept for the orders under way. */
export const creditsSelector = (state: RootState) =>
  Math.max((balanceSelector(state) ?? 0) - promisedCreditsSelector(state), 0);

/** Whether the wallet holds `amount` (cents). Less than a cent is nothing to pay. */
export const isInWalletSelector = (state: RootState, amount: number) => creditsSelector(state) >= Math.round(amount);

/**
 * Whether the platform would take `amount` (cents) from what is kept for another order. It knows of no such thing, and
 * takes credits before it charges a card: the amount must be credited first.
 */
export const needsOwnCreditSelector = (state: RootState, amount: number) =>
  !isInWalletSelector(state, amount) && (balanceSelector(state) ?? 0) >= Math.round(amount);

/** What the platform takes `amount` (cents) from by itself, in its order. Null where the customer must choose first. */
export function payerSelector(state: RootState, amount: number) {
  if (loyaltyPointsBalanceSelector(state) >= Math.round(amount)) return 'points';
  if (isInWalletSelector(state, amount)) return 'credits';
  return hasCustomPaymentMeanSelector(state) && !needsOwnCreditSelector(state, amount) ? 'registeredMean' : null;
}

export const canSkipSelectPayment = (state: RootState, amount: number) => payerSelector(state, amount) !== null;

/** Whether points or credits cover `amount` (cents), so that no new money is paid. */
export const isPaidForSelector = (state: RootState, amount: number) =>
  ['points', 'credits'].includes(payerSelector(state, amount) ?? '');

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

/** From the press that starts a payment to the end of its purchase. Meanwhile no page may start another. */
export const isPaymentRunningSelector = (state: RootState) =>
  isAnyLoading(state, CHOICE_STEPS) || isOrderRunningSelector(state);

/** The same without the earlier payments that are settled by themselves, for which no page waits. */
export const isCustomerPayingSelector = (state: RootState) =>
  isPaymentRunningSelector(state) && !isLoadingSelector(state, 'tellBankPayments');
