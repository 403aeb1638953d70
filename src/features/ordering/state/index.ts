export * from './actions';
export * from './availablePhoneNumbers/actions';
export * from './availablePhoneNumbers/selectors';
export * from './deliveryAddress/actions';
export { EMPTY_ADDRESS, type PostalAddress, type SignUpDeliveryAddress } from './deliveryAddress/reducer';
export * from './deliveryAddress/selectors';
export { deliveryContactSelector, setDeliveryContact, type SignUpDeliveryContact } from './deliveryContact';
export * from './deliveryMethod/actions';
export { isExpress, type DeliveryMethodChoice, type DeliveryMethodType } from './deliveryMethod/choices';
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
export { signIn } from './login/signIn';
export * from './order/steps';
export { pollForActivation } from './orderStatus/pollForActivation';
export { orderStatusCheck } from './orderStatus/saga';
export { confirmSignUp } from './placement/confirmSignUp';
export { registerUser, signInNewcomer } from './registration/saga';
export * from './saga';
export { openDeliveryMap } from './start/openDeliveryMap';
export { initializeSignUpSaga } from './start/saga';
