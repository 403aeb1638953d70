import {
  canChangePlanOrOptionsOfCurrentSubscriptionSelector,
  roamingPackageUsagesSelector,
  type RoamingPackageUsage,
} from '@/features/dashboard/state';
import { currentLoyaltyTypeStateSelector, loyaltyRoamingPackageUsagesSelector } from '@/features/loyalty/state';
import { createSelector, type RootState } from '@/services/store';

import { getZone, isPassZone, passesOf, roamingZoneOf, type RoamingZone } from './zones';

const roamingStateSelector = (state: RootState) => state.international.roaming;

export const roamingCountrySelector = (state: RootState) => roamingStateSelector(state).country?.name;
export const selectedRoamingPackageCountryIdSelector = (state: RootState) => roamingStateSelector(state).country?.id;
const selectedRoamingPackageDaysSelector = (state: RootState) => roamingStateSelector(state).days;

export function selectedRoamingPackageZoneSelector(state: RootState) {
  const { country } = roamingStateSelector(state);
  return country && roamingZoneOf(country);
}

const roamingBundlesSelector = createSelector([(state: RootState) => state.topUps.bundle.roaming], groups =>
  Object.values(groups).flat(),
);

/** The offers for the chosen country, in the catalogue's order. */
export const roamingPackageSelector = createSelector(
  [roamingBundlesSelector, selectedRoamingPackageZoneSelector],
  (bundles, zone) => (zone ? passesOf(bundles, zone) : []),
);

/** The chosen pass. A group of countries without day passes has only one package, which is always the chosen one. */
export function selectedRoamingPackageSelector(state: RootState) {
  const passes = roamingPackageSelector(state);
  if (!isPassZone(selectedRoamingPackageZoneSelector(state))) return passes[0];
  return passes.find(({ name }) => name === selectedRoamingPackageDaysSelector(state));
}

const heldIn = (zone: RoamingZone | undefined, held: readonly RoamingPackageUsage[]) =>
  held.filter(pass => getZone(pass.zone) === zone);

const isWaiting = ({ status }: RoamingPackageUsage) => status === 'PENDING_ROAMING';

const selectedRoamingPackageUsagesSelector = (state: RootState) =>
  heldIn(selectedRoamingPackageZoneSelector(state), roamingPackageUsagesSelector(state));

export const isBuyingSecondPass = (state: RootState) => selectedRoamingPackageUsagesSelector(state).length > 0;

/** False if the line already has a pass for this zone that hasn't started yet. */
export const canBuySelectedRoamingPackageSelector = (state: RootState) =>
  Boolean(canChangePlanOrOptionsOfCurrentSubscriptionSelector(state)) &&
  !selectedRoamingPackageUsagesSelector(state).some(isWaiting);

/** The passes that the customer can get for the stamps of the chosen card. */
export const roamingStampSelector = createSelector(
  [roamingBundlesSelector, (state: RootState) => currentLoyaltyTypeStateSelector(state)],
  (bundles, rewardType) => bundles.filter(({ name }) => name === `KO${rewardType}`),
);

export const canClaimStampSelector = (state: RootState) =>
  !heldIn(getZone(currentLoyaltyTypeStateSelector(state)), loyaltyRoamingPackageUsagesSelector(state)).some(isWaiting);
