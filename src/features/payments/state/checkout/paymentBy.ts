import type { RootState } from '@/services/store';

import { paymentFlows } from '../selectPayment/flows';
import { duringSelector, paymentAmountSelector } from '../selectPayment/selectors';
import type { SelectedPaymentMethod } from '../selectPayment/types';
import { creditWallet } from '../wallet/actions';

/** Returns the action that pays the stored amount by `method`, for the stored purchase or for a wallet top-up. */
export function paymentBy(state: RootState, method: SelectedPaymentMethod) {
  const during = duringSelector(state);
  const { card, startMolpay, startEWallet } = paymentFlows[during];
  switch (method) {
    case 'default':
      return creditWallet(paymentAmountSelector(state) ?? 0, during);
    case 'creditcard':
      return card.refreshPaymentDetails();
    case 'onlinebanking':
      return startMolpay();
    default:
      return startEWallet(method);
  }
}
