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
