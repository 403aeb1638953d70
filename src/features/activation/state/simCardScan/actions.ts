import { createAction } from '@reduxjs/toolkit';

import type { FormName } from '@/services/forms';

export interface SimCardValues {
  readonly number: string;
}

export const simCardForm: FormName<SimCardValues> = 'SIMCard';

export const confirmSIMCardNumber = createAction<SimCardValues>('SIGNUP_CONFIRM_SIM_CARD_NUMBER');
export const confirmESimNumber = createAction('SIGNUP_CONFIRM_ESIM_NUMBER');
