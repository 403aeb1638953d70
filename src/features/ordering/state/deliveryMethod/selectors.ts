import { priceKeySelector } from '@/features/account/state';
import { billOf } from '@/features/plans/state';
import { formatCentsToUnit } from '@/services/format/amounts';
import { errorSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

export const deliveryMethodChoicesSelector = createSelector(
  [(state: RootState) => state.signUp.deliveryMethod],
  ({ choices, order }) => order.flatMap(id => choices[id] ?? []),
);

export const deliveryMethodSelector = (state: RootState) =>
  deliveryMethodChoicesSelector(state).find(({ id }) => id === state.signUp.deliveryMethod.selected);

export const dropshipLocationsSelector = (state: RootState) => state.signUp.deliveryMethod.dropshipLocations;

export const dropshipLocationSelector = (state: RootState) => state.signUp.deliveryMethod.selectedDropshipLocation;

/** True if the platform has answered that no partner delivers to the address. A failed check doesn't count. */
export const isAddressUncoveredSelector = (state: RootState) =>
  errorSelector(state, 'checkPremiumEligibility') === 'NO_DELIVERY_PARTNER';

/** The fee in whole cents. A SIM order costs nothing else. */
export const deliveryFeeSelector = (state: RootState) => formatCentsToUnit(deliveryMethodSelector(state)?.price);

export const deliveryBillSelector = (state: RootState) =>
  billOf({ priceKey: priceKeySelector(state), fee: { taxIncludedAmount: deliveryFeeSelector(state) } });
