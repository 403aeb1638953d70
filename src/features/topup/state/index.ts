export * from './countries';
export * from './idd/actions';
export * from './idd/selectors';
export * from './roaming/actions';
export * from './roaming/zones';
export * from './topUps/actions';
export * from './topUps/reducer';
export * from './vouchers/actions';
export * from './vouchers/reducer';
export * from './vouchers/selectors';

// Last, since these import other features, whose reducers may need the actions above.
export * from './international';
export { fetchRoamingBundlesSaga } from './roaming/saga';
export * from './roaming/selectors';
export * from './topUps/checkout';
export { basketSelector, topUpPromoCheck } from './topUps/order';
export * from './topUps/saga';
export * from './topUps/selectors';
export * from './vouchers/saga';
