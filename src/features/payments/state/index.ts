export * from './flows';
export * from './masks';
export * from './payment/actions';
export * from './payment/reducer';
export * from './payment/selectors';
export * from './paymentMeans/actions';
export * from './selectPayment/actions';
export * from './selectPayment/reducer';
export * from './selectPayment/types';
export * from './wallet/actions';

// Last, since these import other features, whose reducers may need the actions above.
export { canUseGateway } from './gateway/gateway';
export { selectPaymentSaga } from './gateway/saga';
export * from './payment/saga';
export * from './saga';
export { askForPayment } from './selectPayment/checkout';
export { unlessPaymentRuns } from './selectPayment/guards';
export * from './selectPayment/selectors';
export { tellCredits } from './selectPayment/tellCredits';
export { paymentBy } from './wallet/paymentBy';
export { walletSaga } from './wallet/saga';
export { newPaymentMeanOf } from './orderParts';
