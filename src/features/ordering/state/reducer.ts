import { combineReducers } from '@reduxjs/toolkit';

import { signUpOrderReducer } from './order/reducer';

/** What a customer chooses and types while ordering or activating a SIM. */
export const signUpReducer = combineReducers({
  order: signUpOrderReducer,
});
