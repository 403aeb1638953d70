import { createAction } from '@reduxjs/toolkit';

import type { Groups, RoamingBundle } from '@/platform';

import type { NamedCountry } from '../countries';

export const setRoamingCountry = createAction('SET_ROAMING_COUNTRY', (country?: NamedCountry) => ({
  payload: { country },
}));

/** Chooses a pass, by its name. */
export const setRoamingDays = createAction('SET_RLH_DAYS', (days: string) => ({ payload: { days } }));

/** Chooses the country and opens its offer. */
export const setRoamingPackage = createAction(
  'SET_ROAMING_PACKAGE',
  (country: NamedCountry, comesFromDashboard: boolean) => ({ payload: { country, comesFromDashboard } }),
);

export const buyRoamingPackage = createAction('BUY_ROAMING_PACKAGE');

export const setRoamingBundles = createAction<Groups<RoamingBundle>, 'SET_ROAMING_BUNDLES'>('SET_ROAMING_BUNDLES');
