import { combineReducers } from '@reduxjs/toolkit';

import { iddReducer } from './idd/reducer';
import { iddSaga } from './idd/saga';
import { roamingReducer } from './roaming/reducer';
import { roamingSaga } from './roaming/saga';

export const internationalReducer = combineReducers({ roaming: roamingReducer, idd: iddReducer });

export function* internationalSaga() {
  yield* iddSaga();
  yield* roamingSaga();
}
