import { AppConfig } from '@/config';
import { balanceSelector, hasCustomPaymentMeanSelector } from '@/features/account/state';
import { loyaltyPointsBalanceSelector } from '@/features/loyalty/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

import { paymentFlows } from './flows';

export const paymentAmountSelector = (state: RootState) => state.selectPayment.amount;

/** What the next payment buys. Null if it only tops up the wallet, or if the stored purchase is already ordered. */
export const purchaseToPaySelector = (state: RootState) =>
  state.selectPayment.isOrdered ? null : state.selectPayment.purchase;

/** The flow of the next payment. */
export const duringSelector = (state: RootState) => purchaseToPaySelector(state)?.during ?? 'creditWallet';

/** Whether the money for the last purchase went into the wallet first. After a failure it pays for the next try. */
export const isPurchaseCreditedSelector = (state: RootState) => state.selectPayment.isCredited;

/** The method chosen in the wallet's top-up form. Null if it was the registered means, and that has been removed. */
export function walletFormMethodSelector(state: RootState) {
  const { method } = state.selectPayment;
  return method === 'default' && !hasCustomPaymentMeanSelector(state) ? null : method;
}

/** Whether the customer can top up her wallet from the registered means: not while it is overdrawn or full. */
export function canCreditFromMeanSelector(state: RootState) {
  const balance = balanceSelector(state) ?? 0;
  return hasCustomPaymentMeanSelector(state) && balance >= 0 && balance < AppConfig.maxWalletAmount * 100;
}

export const isDuringActivationSelector = (state: RootState) => Boolean(state.selectPayment.isDuringActivation);

/** Whether the credits cover `amount` cents. A fraction of a cent left by a discount counts as nothing to pay. */
export const doCreditsCoverSelector = (state: RootState, amount: number) =>
  Math.max(balanceSelector(state) ?? 0, 0) >= Math.round(amount);

/**
 * Returns what will pay for a purchase of `amount` cents. The platform tries the points first, then the credits, then
 * the registered means. With "choice" the customer must choose a payment.
 */
export function payerSelector(state: RootState, amount: number) {
  if (loyaltyPointsBalanceSelector(state) >= Math.round(amount)) return 'points';
  if (doCreditsCoverSelector(state, amount)) return 'credits';
  return hasCustomPaymentMeanSelector(state) ? 'registeredMean' : 'choice';
}

/**
 * Does the same for a purchase whose voucher demands a certain payment. Only credits can replace that payment: the
 * customer may have made it already.
 */
export const payerIfDemandedSelector = (state: RootState, amount: number) =>
  doCreditsCoverSelector(state, amount) ? 'credits' : 'choice';

/** The steps from the press to the order. */
const PAYMENT_STEPS: readonly OperationKey[] = [
  'checkOut',
  'refreshPaymentDetails',
  'startMolpay',
  'startEWallet',
  'confirmPayment',
];

const ORDER_STEPS = Object.values(paymentFlows).map(({ key }) => key);

const isAnyLoading = (state: RootState, keys: readonly OperationKey[]) =>
  keys.some(key => isLoadingSelector(state, key));

/** True while the platform credits the wallet or carries out a purchase. */
export const isOrderRunningSelector = (state: RootState) => isAnyLoading(state, ORDER_STEPS);

/** True from the press that starts a payment until its purchase has ended. */
export const isCustomerPayingSelector = (state: RootState) =>
  isAnyLoading(state, PAYMENT_STEPS) || isOrderRunningSelector(state);

/** True while no page may start a payment: the customer is paying, or the app is checking her earlier bank payments. */
export const isPaymentRunningSelector = (state: RootState) =>
  isCustomerPayingSelector(state) || isLoadingSelector(state, 'tellBankPayments');
