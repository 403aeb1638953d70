/*
 * Works out which number the new line gets and whether it is ported in. A stored ouid marks a
 * picked number; without one, a stored number counts as kept.
 */
import { VlmrLibrary } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { phoneNumberSelector } from '../availablePhoneNumbers/selectors';

export const choosenPhoneNumberOuidSelector = (state: RootState) => state.signUp.phoneNumber.ouid;

export function chosenPhoneNumberSelector(state: RootState) {
  const { number, ouid } = state.signUp.phoneNumber;
  // Uses `||` because a picked number may be stored as ''. With `{ number: '', ouid }`, the digits
  // come from the available numbers instead.
  return number || (ouid === undefined ? undefined : phoneNumberSelector(state, ouid)?.phoneNumber);
}

/** Also true while no number is chosen. */
const isKeepingNumberSelector = (state: RootState) => choosenPhoneNumberOuidSelector(state) === undefined;

/** Null unless the customer brings her number from another operator. */
export const portabilityCharacteristicsSelector = createSelector(
  [isKeepingNumberSelector, chosenPhoneNumberSelector],
  (isKeeping, number) => (isKeeping && number ? VlmrLibrary.buildPortaInCharacs(number) : null),
);
