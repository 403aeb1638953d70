export { CreditWalletTopup } from './CreditWalletTopup/CreditWalletTopup';
export * from './NewPaymentMean';
export * from './RegisterPaymentDetails';
export * from './results/CardRegistrationIssue';
export * from './results/paymentResults';
export * from './SelectPayment';
