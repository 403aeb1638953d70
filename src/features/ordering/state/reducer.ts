import { combineReducers } from '@reduxjs/toolkit';

import { identificationsReducer, simCardScanReducer } from '@/features/activation/state';

import { availablePhoneNumbersReducer } from './availablePhoneNumbers/reducer';
import { deliveryMethodReducer } from './deliveryMethod/reducer';
import { signUpLoginReducer } from './login/reducer';
import { signUpOrderReducer } from './order/reducer';
import { phoneNumberReducer } from './phoneNumber/reducer';

/** What a customer chooses and types while ordering or activating a SIM. */
export const signUpReducer = combineReducers({
  availablePhoneNumbers: availablePhoneNumbersReducer,
  phoneNumber: phoneNumberReducer,
  identifications: identificationsReducer,
  deliveryMethod: deliveryMethodReducer,
  login: signUpLoginReducer,
  order: signUpOrderReducer,
  simCardScan: simCardScanReducer,
});
