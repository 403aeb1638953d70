import type { FreeNumber, Ouid } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

const poolOf = (state: RootState) => state.signUp.availablePhoneNumbers.entities;

/** The numbers that the wheel shows. */
export const phoneNumbersSelector = createSelector(
  [poolOf, (state: RootState) => state.signUp.availablePhoneNumbers.shownPhoneNumbers],
  (pool, shown) => shown.flatMap(ouid => pool[ouid] ?? []),
);

export const currentPhoneNumberSelector = (state: RootState) => state.signUp.availablePhoneNumbers.currentPhoneNumber;

export const phoneNumberSelector = (state: RootState, ouid: Ouid): FreeNumber | undefined => poolOf(state)[ouid];

export const storedPhoneNumbersCountSelector = (state: RootState) => Object.keys(poolOf(state)).length;
