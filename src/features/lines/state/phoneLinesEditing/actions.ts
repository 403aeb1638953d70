import { createAction } from '@reduxjs/toolkit';

import type { SubscriptionLine } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

export const fetchPhoneLinesSuccess = createFlatAction(
  ActionTypes.FETCH_PHONE_LINES_SUCCESS,
  (phoneLines: readonly SubscriptionLine[]) => ({ phoneLines }),
);

export const editPhoneLines = createAction(ActionTypes.EDIT_PHONE_LINES);

export const updatePhoneLineAlias = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_ALIAS,
  (number: string, alias: string) => ({ number, alias }),
);

/** Saves the whole editing list. */
export const updatePhoneLines = createAction(ActionTypes.UPDATE_PHONE_LINE_REQUEST);

export const updatePhoneLineSuccess = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_SUCCESS,
  (phoneLinesEditing: readonly SubscriptionLine[]) => ({ phoneLinesEditing }),
);
