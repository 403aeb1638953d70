import { createSelector, type RootState } from '@/services/store';

import { NO_COORDINATE } from './reducer';

export const deliveryAddressSelector = (state: RootState) => state.signUp.deliveryAddress;

export const deliveryInstructionSelector = (state: RootState) => deliveryAddressSelector(state).deliveryInstruction;

export const deliveryGeolocationSelector = createSelector([deliveryAddressSelector], ({ latitude, longitude }) =>
  latitude === NO_COORDINATE || longitude === NO_COORDINATE ? undefined : { latitude, longitude },
);
