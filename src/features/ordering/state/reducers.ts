import { availablePhoneNumbersReducer } from './availablePhoneNumbers/reducer';
import { deliveryAddressReducer } from './deliveryAddress/reducer';
import { deliveryContactReducer } from './deliveryContact';
import { deliveryMethodReducer } from './deliveryMethod/reducer';
import { signUpLoginReducer } from './login/reducer';
import { signUpOrderReducer } from './order/reducer';
import { phoneNumberReducer } from './phoneNumber/reducer';

/** This feature's part of the slice `signUp`. */
export const orderingReducers = {
  availablePhoneNumbers: availablePhoneNumbersReducer,
  phoneNumber: phoneNumberReducer,
  deliveryAddress: deliveryAddressReducer,
  deliveryContact: deliveryContactReducer,
  deliveryMethod: deliveryMethodReducer,
  login: signUpLoginReducer,
  order: signUpOrderReducer,
};
