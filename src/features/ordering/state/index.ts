export * from './actions';
export * from './availablePhoneNumbers/actions';
export * from './availablePhoneNumbers/selectors';
export * from './deliveryMethod/actions';
export type { DeliveryMethodChoice } from './deliveryMethod/reducer';
export * from './deliveryMethod/selectors';
export * from './login/actions';
export * from './order/actions';
export * from './order/selectors';
export * from './phoneNumber/actions';
export * from './phoneNumber/selectors';
export * from './registration/actions';
export * from './reducer';

// Last, since these import other features, whose reducers may need the actions above.
export * from './login/selectors';
export { pollForActivation } from './orderStatus/pollForActivation';
export { orderStatusCheck } from './orderStatus/saga';
export { registerUser } from './registration/saga';
export * from './saga';
export { initializeSignUpSaga } from './start/saga';
