import { createReducer } from '@reduxjs/toolkit';

import type { NamedCountry } from '../countries';
import { goToInternationalTopUpOfZone, setIddCountry } from './actions';

interface IddState {
  readonly country?: NamedCountry;
  /** The letter of the zone to which the customer wants to call. */
  readonly zone?: string;
}

export const iddReducer = createReducer<IddState>({}, builder =>
  builder
    .addCase(setIddCountry, (_, { payload: country }) => ({ country, zone: country.iddZone }))
    .addCase(goToInternationalTopUpOfZone, (_, { payload }) => ({ zone: payload.iddZone })),
);
