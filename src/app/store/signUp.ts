import { combineReducers } from '@reduxjs/toolkit';

import { identityTimestampReducer, orderUuidReducer } from '@/features/account/state';
import { identificationsReducer } from '@/features/activation/state';
import { simCardScanReducer } from '@/features/lines/state';
import { signUpBonusReducer } from '@/features/loyalty/state';
import { orderingReducers } from '@/features/ordering/state';

/** What the customer enters to order or activate a SIM. Each part belongs to the first feature that uses it. */
export const signUpReducer = combineReducers({
  ...orderingReducers,
  bonus: signUpBonusReducer,
  identifications: identificationsReducer,
  identityTimestamp: identityTimestampReducer,
  orderUuid: orderUuidReducer,
  simCardScan: simCardScanReducer,
});
