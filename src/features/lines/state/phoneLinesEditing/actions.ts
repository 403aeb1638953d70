import { createAction } from '@reduxjs/toolkit';

import { ActionTypes, createFlatAction } from '@/services/store';

export const updatePhoneLineAlias = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_ALIAS,
  (number: string, alias: string) => ({ number, alias }),
);

/** Saves the whole editing list. */
export const updatePhoneLines = createAction(ActionTypes.UPDATE_PHONE_LINE_REQUEST);
