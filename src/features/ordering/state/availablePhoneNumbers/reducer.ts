import { createReducer } from '@reduxjs/toolkit';

import type { FreeNumber, Ouid } from '@/platform';

import {
  deleteCurrentShownPhoneNumbers,
  setCurrentPhoneNumber,
  showNewPhoneNumbers,
  storePhoneNumbers,
} from './actions';

export const NUMBERS_PER_PAGE = 10;

/** The wheel starts on the third row, so that it can be rolled both ways. */
const FIRST_CURRENT_ROW = 2;

interface AvailablePhoneNumbersState {
  readonly shownPhoneNumbers: readonly Ouid[];
  /** The number in the middle of the wheel. */
  readonly currentPhoneNumber?: Ouid;
  /** The free numbers that the platform has offered. The wheel shows them in the order of their keys. */
  readonly entities: Readonly<Record<Ouid, FreeNumber>>;
}

const initialState: AvailablePhoneNumbersState = { shownPhoneNumbers: [], entities: {} };

const keyedByOuid = (numbers: readonly FreeNumber[]) =>
  Object.fromEntries(numbers.map(number => [number.ouid, number]));

export const availablePhoneNumbersReducer = createReducer(initialState, builder =>
  builder
    .addCase(storePhoneNumbers, (state, { phoneNumbers }) =>
      phoneNumbers?.length ? { ...state, entities: keyedByOuid(phoneNumbers) } : initialState,
    )
    .addCase(showNewPhoneNumbers, state => {
      const page = Object.values(state.entities).slice(0, NUMBERS_PER_PAGE);
      state.shownPhoneNumbers = page.map(({ ouid }) => ouid);
      state.currentPhoneNumber = page[FIRST_CURRENT_ROW]?.ouid;
    })
    .addCase(setCurrentPhoneNumber, (state, { currentPhoneNumber }) => {
      state.currentPhoneNumber = currentPhoneNumber;
    })
    .addCase(deleteCurrentShownPhoneNumbers, ({ entities, shownPhoneNumbers }) => ({
      shownPhoneNumbers: [],
      entities: keyedByOuid(Object.values(entities).filter(({ ouid }) => !shownPhoneNumbers.includes(ouid))),
    })),
);
