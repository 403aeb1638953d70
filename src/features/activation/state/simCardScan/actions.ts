import { createAction } from '@reduxjs/toolkit';

import type { Amounts, Ouid } from '@/platform';
import type { FormName } from '@/services/forms';

export interface SimCardValues {
  readonly number: string;
}

export const simCardForm: FormName<SimCardValues> = 'SIMCard';

export const confirmSIMCardNumber = createAction<SimCardValues>('SIGNUP_CONFIRM_SIM_CARD_NUMBER');
export const confirmESimNumber = createAction('SIGNUP_CONFIRM_ESIM_NUMBER');

export const setSIMCardNumber = createAction(
  'SIGNUP_SET_SIM_CARD_NUMBER',
  (SIMSerialNumber: string, eSimPrice?: Amounts) => ({ payload: { SIMSerialNumber, eSimPrice } }),
);

/** Null stands for a new line. Without a value, no activation is under way. */
export const setLineToActivate = createAction('SIGNUP_SET_LINE_TO_ACTIVATE', (lineOuid?: Ouid | null) => ({
  payload: { lineOuid },
}));

export const setIsEsim = createAction('SIGNUP_SET_IS_ESIM', (isEsim: boolean) => ({ payload: { isEsim } }));
