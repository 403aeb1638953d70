import { createAction } from '@reduxjs/toolkit';

import { ActionTypes, createFlatAction } from '@/services/store';

export const updatePhoneLineAlias = createFlatAction(
  ActionTypes.UPDATE_PHONE_LINE_ALIAS,
  (number: string, alias: string) => ({ number, alias }),
);

/** Saves the edited list of lines. With `namesDevice`, also stores on which device the customer chose the first one. */
export const updatePhoneLines = createAction(
  ActionTypes.UPDATE_PHONE_LINE_REQUEST,
  (options: { namesDevice?: boolean } = {}) => ({ payload: options }),
);
