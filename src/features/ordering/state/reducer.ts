import { combineReducers } from '@reduxjs/toolkit';

import { identificationsReducer, simCardScanReducer } from '@/features/activation/state';
import { createSignUpBonusReducer } from '@/features/loyalty/state';

import { availablePhoneNumbersReducer } from './availablePhoneNumbers/reducer';
import { deliveryAddressReducer } from './deliveryAddress/reducer';
import { deliveryContactReducer } from './deliveryContact';
import { deliveryMethodReducer } from './deliveryMethod/reducer';
import { signUpLoginReducer } from './login/reducer';
import { signUpOrderReducer } from './order/reducer';
import { phoneNumberReducer } from './phoneNumber/reducer';

const subSlices = () => ({
  availablePhoneNumbers: availablePhoneNumbersReducer,
  bonus: createSignUpBonusReducer(),
  phoneNumber: phoneNumberReducer,
  identifications: identificationsReducer,
  deliveryAddress: deliveryAddressReducer,
  deliveryContact: deliveryContactReducer,
  deliveryMethod: deliveryMethodReducer,
  login: signUpLoginReducer,
  order: signUpOrderReducer,
  simCardScan: simCardScanReducer,
});

// Combined at the first action: while this module loads, the features that bring sub-slices may still be loading.
const combine = () => combineReducers(subSlices());
let combined: ReturnType<typeof combine> | undefined;

/** What a customer chooses and types while ordering or activating a SIM. */
export const signUpReducer: ReturnType<typeof combine> = (state, action) => (combined ??= combine())(state, action);
