import { createReducer } from '@reduxjs/toolkit';

import { fetchPhoneLinesSuccess } from '@/features/dashboard/state';
import type { SubscriptionLine } from '@/platform';

import { editPhoneLines, updatePhoneLineAlias } from './actions';

interface PhoneLinesEditingState {
  /** The copy of the active lines whose names the customer edits, in the order that was saved last. */
  readonly data: readonly SubscriptionLine[];
  readonly editing: boolean;
}

export const phoneLinesEditingReducer = createReducer<PhoneLinesEditingState>({ data: [], editing: false }, builder =>
  builder
    .addCase(fetchPhoneLinesSuccess, (state, { phoneLines }) => ({ ...state, data: phoneLines }))
    .addCase(updatePhoneLineAlias, (state, { number, alias }) => {
      for (const line of state.data) if (line.number === number) line.alias = alias;
    })
    .addCase(editPhoneLines, state => {
      state.editing = !state.editing;
    }),
);
