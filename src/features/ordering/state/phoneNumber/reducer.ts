import { createReducer } from '@reduxjs/toolkit';

import { forgetActivation } from '@/features/lines/state';
import type { Ouid } from '@/platform';
import { digitsOf } from '@/services/format/digits';

import { clearChosenPhoneNumber, setKeptPhoneNumber, setPickedPhoneNumber } from './actions';

interface ChosenPhoneNumber {
  /** May be empty for a picked number. Its digits are then in `availablePhoneNumbers`. */
  readonly number?: string;
  /** The id of a picked number. A kept number has none. */
  readonly ouid?: Ouid;
}

export const phoneNumberReducer = createReducer<ChosenPhoneNumber>({}, builder =>
  builder
    .addCase(setPickedPhoneNumber, (_, { payload }) => payload)
    .addCase(setKeptPhoneNumber, (_, { payload }) => ({ number: digitsOf(payload.number) }))
    .addCase(clearChosenPhoneNumber, () => ({}))
    .addCase(forgetActivation, () => ({})),
);
