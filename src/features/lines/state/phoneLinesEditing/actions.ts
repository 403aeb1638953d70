import { createAction } from '@reduxjs/toolkit';

import { ActionTypes, createFlatAction } from '@/services/store';

export const updatePhoneLineAlias = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_ALIAS,
  (number: string, alias: string) => ({ number, alias }),
);

/** Saves the whole editing list. The choice of the first line also says on which device it was made. */
export const updatePhoneLines = createAction(
  ActionTypes.UPDATE_PHONE_LINE_REQUEST,
  (options: { namesDevice?: boolean } = {}) => ({ payload: options }),
);
