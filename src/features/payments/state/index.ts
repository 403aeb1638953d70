export * from './masks';
export * from './payment/actions';
export * from './payment/reducer';
export * from './payment/selectors';
export * from './payment/saga';
