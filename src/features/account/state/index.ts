export * from './auth/actions';
export * from './auth/reducer';
export * from './customer';
export * from './passwords/actions';

// Last, since workers import other features, whose reducers may need the actions above.
export { loginCall } from './auth/loginCall';
export { endHeldSession, logOut, noteEndingSession, sessionSaga } from './auth/signOut';
export { customerSaga, fetchCustomerSaga, fetchCustomerWalletSaga } from './customer/saga';
export { passwordsSaga } from './passwords/saga';
