export * from './bonuses/actions';
export * from './loyalty/actions';
export * from './loyalty/reducer';
export * from './loyalty/saga';
export * from './loyalty/selectors';
export * from './rewards';
