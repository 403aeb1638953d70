import { createReducer } from '@reduxjs/toolkit';

import { fetchPhoneLinesSuccess } from '@/features/dashboard/state';
import type { SubscriptionLine } from '@/platform';

import { updatePhoneLineAlias } from './actions';

interface PhoneLinesEditingState {
  /** A copy of the active lines for the customer to edit, in the order in which she last saved them. */
  readonly data: readonly SubscriptionLine[];
}

export const phoneLinesEditingReducer = createReducer<PhoneLinesEditingState>({ data: [] }, builder =>
  builder
    .addCase(fetchPhoneLinesSuccess, (_, { phoneLines }) => ({ data: phoneLines }))
    .addCase(updatePhoneLineAlias, (state, { number, alias }) => {
      for (const line of state.data) if (line.number === number) line.alias = alias;
    }),
);
