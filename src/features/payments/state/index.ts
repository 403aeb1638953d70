export * from './gateway/actions';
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
export * from './payment/saga';
export * from './selectPayment/selectors';
