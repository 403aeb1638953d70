import { createAction } from '@reduxjs/toolkit';

import type { FreeNumber, Ouid } from '@/platform';
import { createFlatAction } from '@/services/store';

/** Shows the next numbers of the pool or, with digits, the numbers that hold them. */
export const fetchAvailablePhoneNumbers = createAction(
  'FETCH_AVAILABLE_PHONE_NUMBERS',
  (preferredPhoneNumbers?: string) => ({ payload: { preferredPhoneNumbers } }),
);

/** Replaces the pool. */
export const storePhoneNumbers = createFlatAction(
  'STORE_PHONE_NUMBERS',
  (phoneNumbers?: readonly FreeNumber[] | null) => ({ phoneNumbers }),
);

export const showNewPhoneNumbers = createAction('SHOW_NEW_PHONE_NUMBERS');

export const setCurrentPhoneNumber = createFlatAction('SET_CURRENT_PHONE_NUMBER', (currentPhoneNumber: Ouid) => ({
  currentPhoneNumber,
}));

export const deleteCurrentShownPhoneNumbers = createAction('DELETE_CURRENT_SHOWN_PHONE_NUMBERS');
