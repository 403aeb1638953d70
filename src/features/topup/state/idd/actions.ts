import { createAction } from '@reduxjs/toolkit';

import type { NamedCountry } from '../countries';

export const setIddCountry = createAction<NamedCountry, 'SET_IDD_COUNTRY'>('SET_IDD_COUNTRY');

export const goToInternationalTopUpOfZone = createAction('GO_TO_INTERNATIONAL_TOP_UP_OF_ZONE', (iddZone: string) => ({
  payload: { iddZone },
}));
