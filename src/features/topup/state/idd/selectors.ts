import type { RootState } from '@/services/store';

export const iddZoneSelector = (state: RootState) => state.international.idd.zone;
export const iddCountrySelector = (state: RootState) => state.international.idd.country;
