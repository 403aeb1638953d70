import { createAction } from '@reduxjs/toolkit';

import type { FreeNumber, Ouid } from '@/platform';
import { createFlatAction } from '@/services/store';

/** Shows the next free numbers or, with digits, the free numbers that contain them. */
export const fetchAvailablePhoneNumbers = createAction(
  'FETCH_AVAILABLE_PHONE_NUMBERS',
  (preferredPhoneNumbers?: string) => ({ payload: { preferredPhoneNumbers } }),
);

/** Replaces the stored free numbers. */
export const storePhoneNumbers = createFlatAction(
  'STORE_PHONE_NUMBERS',
  (phoneNumbers?: readonly FreeNumber[] | null) => ({ phoneNumbers }),
);

export const showNewPhoneNumbers = createAction('SHOW_NEW_PHONE_NUMBERS');

export const setCurrentPhoneNumber = createFlatAction('SET_CURRENT_PHONE_NUMBER', (currentPhoneNumber: Ouid) => ({
  currentPhoneNumber,
}));

export const deleteCurrentShownPhoneNumbers = createAction('DELETE_CURRENT_SHOWN_PHONE_NUMBERS');
