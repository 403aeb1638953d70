import type { Action } from '@reduxjs/toolkit';

import type { OrderSubject } from '@/features/dashboard/state';
import type { OpenPage } from '@/services/navigation';

export type EWalletChannel = 'TNG-EWALLET' | 'GrabPay' | 'BOOST' | 'alipay';

/** "default" is the registered card or PayPal account, "creditcard" a new one. */
export type SelectedPaymentMethod = 'default' | 'creditcard' | 'onlinebanking' | EWalletChannel;

/** The flows in which the money goes on to buy something. */
export type PurchaseDuring = 'topUp' | 'powerpass' | 'roaming' | 'activation' | 'orderSim' | 'turnBackOn';

/** The flow that a payment serves. "creditWalletBraintree" is a wallet top-up whose card was registered for it. */
export type PaymentDuring = 'creditWallet' | 'creditWalletBraintree' | PurchaseDuring;

/** How a credit was paid: by a card registered on the way, or at the gateway. The registered means has no name. */
export type WalletPaymentMethod = 'braintree' | 'molpay' | 'eWallet';

export const isPurchase = (during: PaymentDuring): during is PurchaseDuring =>
  during !== 'creditWallet' && during !== 'creditWalletBraintree';

/** What a payment buys. */
export interface Purchase {
  readonly during: PurchaseDuring;
  /** Whoever has just ordered the same for that line is asked whether to order it again. */
  readonly subject: OrderSubject;
  /**
   * Puts line, choice and voucher back as they stood at the press: a page that a link has opened above the chooser may
   * have changed them.
   */
  readonly basket: readonly Action[];
  /** Orders them. */
  readonly order: Action;
  /** The number that was chosen for a new line. */
  readonly phoneNumber?: string;
  /** The page of the press, to which a payment returns when it has bought nothing. */
  readonly page?: OpenPage;
}
