export * from './actions';
export * from './order/actions';
export * from './order/selectors';
export * from './reducer';
export * from './saga';
