import { createAction } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

export const setPickedPhoneNumber = createAction(
  'SIGNUP_SET_PICKED_PHONE_NUMBER',
  (ouid: Ouid, number: string = '') => ({
    payload: { ouid, number },
  }),
);

/** The number that the new line ports in from another operator. */
export const setKeptPhoneNumber = createAction('SIGNUP_SET_KEPT_PHONE_NUMBER', (number: string) => ({
  payload: { number },
}));

export const clearChosenPhoneNumber = createAction('SIGNUP_CLEAR_CHOSEN_PHONE_NUMBER');
