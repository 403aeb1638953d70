import { createAction } from '@reduxjs/toolkit';

import { withoutPromotion } from '@/features/loyalty/state';
import type { Groups, RoamingBundle } from '@/platform';

import type { NamedCountry } from '../countries';

export const setRoamingCountry = createAction('SET_ROAMING_COUNTRY', (country?: NamedCountry) => ({
  payload: { country },
}));

/** Stores the name of the chosen pass. */
export const setRoamingDays = createAction('SET_RLH_DAYS', (days: string) => ({ payload: { days } }));
export const chooseRoamingPass = ({ name }: RoamingBundle) => withoutPromotion(setRoamingDays(name));

/** Chooses the country and opens its offer. */
export const setRoamingPackage = createAction(
  'SET_ROAMING_PACKAGE',
  (country: NamedCountry, comesFromDashboard: boolean) => ({ payload: { country, comesFromDashboard } }),
);

export const buyRoamingPackage = createAction('BUY_ROAMING_PACKAGE');

export const setRoamingBundles = createAction<Groups<RoamingBundle>, 'SET_ROAMING_BUNDLES'>('SET_ROAMING_BUNDLES');
