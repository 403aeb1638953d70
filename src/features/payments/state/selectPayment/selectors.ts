import { AppConfig } from '@/config';
import { balanceSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { loyaltyPointsBalanceSelector } from '@/features/loyalty/state';
import { deliveryFeeSelector } from '@/features/ordering/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

export const paymentAmountSelector = (state: RootState) => state.selectPayment.amount;

export const paymentMethodSelector = (state: RootState) => state.selectPayment.method;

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

export const creditCountSelector = (state: RootState) => state.selectPayment.creditCount;

/** Whether the platform can take `amount` (cents) by itself: from the registered means, the wallet or the points. */
export function canSkipSelectPayment(state: RootState, amount: number) {
  const cents = Math.round(amount);
  return (
    cents <= 0 ||
    hasCustomPaymentMeanSelector(state) ||
    (balanceSelector(state) ?? 0) >= cents ||
    loyaltyPointsBalanceSelector(state) >= cents
  );
}

/** The same for the delivery, which is all that a SIM order costs. */
export const canSkipOrderSimPayment = (state: RootState) => canSkipSelectPayment(state, deliveryFeeSelector(state));

const CHOICE_STEPS: readonly OperationKey[] = [
  'refreshPaymentDetails',
  'startMolpay',
  'startEWallet',
  'confirmPayment',
];

const ORDER_STEPS: readonly OperationKey[] = [
  'addMoney',
  'topUpConfirmation',
  'activateSim',
  'confirmPlan',
  'changePlanConfirmation',
];

const isAnyLoading = (state: RootState, keys: readonly OperationKey[]) =>
  keys.some(key => isLoadingSelector(state, key));

/** The wallet's credit, or the purchase that it pays for, is with the platform. */
export const isOrderRunningSelector = (state: RootState) => isAnyLoading(state, ORDER_STEPS);

/** From the press that starts a payment to the end of its purchase. Meanwhile no page may start another. */
export const isPaymentRunningSelector = (state: RootState) =>
  isAnyLoading(state, CHOICE_STEPS) || isOrderRunningSelector(state);
