import { combineReducers } from '@reduxjs/toolkit';

import { signUpLoginReducer } from './login/reducer';
import { signUpOrderReducer } from './order/reducer';

/** What a customer chooses and types while ordering or activating a SIM. */
export const signUpReducer = combineReducers({
  login: signUpLoginReducer,
  order: signUpOrderReducer,
});
