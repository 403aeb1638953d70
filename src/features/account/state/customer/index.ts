export * from './actions';
export * from './identitySelectors';
export * from './paymentSelectors';
export * from './reducer';
export * from './selectors';
