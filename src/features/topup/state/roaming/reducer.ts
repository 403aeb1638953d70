import { createReducer } from '@reduxjs/toolkit';

import type { NamedCountry } from '../countries';
import { setRoamingCountry, setRoamingDays } from './actions';

interface RoamingState {
  readonly country?: NamedCountry;
  /** The name of the chosen pass, not a number of days. It stays when the customer chooses another country. */
  readonly days?: string;
}

export const roamingReducer = createReducer<RoamingState>({}, builder =>
  builder
    .addCase(setRoamingCountry, (state, { payload }) => ({ ...state, country: payload.country }))
    .addCase(setRoamingDays, (state, { payload }) => ({ ...state, days: payload.days })),
);
