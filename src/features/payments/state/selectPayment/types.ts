import type { Action } from '@reduxjs/toolkit';

import type { OrderSubject } from '@/features/dashboard/state';
import type { OpenPage } from '@/services/navigation';

export type EWalletChannel = 'TNG-EWALLET' | 'GrabPay' | 'BOOST' | 'alipay';

/** "default" is the registered card or PayPal account, "creditcard" a new one. */
export type SelectedPaymentMethod = 'default' | 'creditcard' | 'onlinebanking' | EWalletChannel;

/** The flows in which the customer pays for a purchase. In "powerpass" she buys any power pass. */
export type PurchaseDuring = 'topUp' | 'powerpass' | 'roaming' | 'activation' | 'orderSim' | 'turnBackOn';

/** The flow of a payment. "creditWalletBraintree" is a wallet top-up by a card that was registered on the way. */
export type PaymentDuring = 'creditWallet' | 'creditWalletBraintree' | PurchaseDuring;

/** How the customer paid a wallet credit: by a new card, or at the gateway. Undefined for the registered means. */
export type WalletPaymentMethod = 'braintree' | 'molpay' | 'eWallet';

export const isPurchase = (during: PaymentDuring): during is PurchaseDuring =>
  during !== 'creditWallet' && during !== 'creditWalletBraintree';

/** What the customer buys. */
export interface Purchase {
  readonly during: PurchaseDuring;
  /** What is ordered, and for which line. If she has just ordered the same, the app asks whether to order it again. */
  readonly subject: OrderSubject;
  /**
   * Restores the line, the choice and the voucher as they were when she pressed "Buy". A link may have opened a page
   * since then that changed them.
   */
  readonly basket: readonly Action[];
  /** Starts the worker that sends the order. */
  readonly order: Action;
  /** The number that she has chosen for a new line. */
  readonly phoneNumber?: string;
  /** The page on which she pressed "Buy". She returns there if the payment buys nothing. */
  readonly page?: OpenPage;
}
