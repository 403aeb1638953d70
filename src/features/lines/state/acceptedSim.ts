import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { Amounts, Ouid } from '@/platform';
import type { RootState } from '@/services/store';

import { forgetActivation } from './manageLines/actions';

export const setSIMCardNumber = createAction(
  'SIGNUP_SET_SIM_CARD_NUMBER',
  (SIMSerialNumber: string, eSimPrice?: Amounts) => ({ payload: { SIMSerialNumber, eSimPrice } }),
);

/** Null stands for a new line. Without a value, no activation is under way. */
export const setLineToActivate = createAction('SIGNUP_SET_LINE_TO_ACTIVATE', (lineOuid?: Ouid | null) => ({
  payload: { lineOuid },
}));

export const setIsEsim = createAction('SIGNUP_SET_IS_ESIM', (isEsim: boolean) => ({ payload: { isEsim } }));

/** The SIM that is being activated, or onto which a line moves. */
interface SimCardScanState {
  readonly SIMSerialNumber: string;
  readonly isEsim: boolean;
  /** In cents. A SIM card has none. */
  readonly eSimPrice?: Amounts;
  /** The line that the offer was begun for. It needn't be the current one: a visit to the dashboard may change that. */
  readonly lineOuid?: Ouid | null;
}

const initialState: SimCardScanState = { SIMSerialNumber: '', isEsim: false };

export const simCardScanReducer = createReducer(initialState, builder =>
  builder
    .addCase(forgetActivation, () => initialState)
    .addMatcher(isAnyOf(setSIMCardNumber, setIsEsim, setLineToActivate), (sim, { payload }) => ({
      ...sim,
      ...payload,
    })),
);

export const SIMSerialNumberSelector = (state: RootState) => state.signUp.simCardScan.SIMSerialNumber;
export const isEsimSelector = (state: RootState) => state.signUp.simCardScan.isEsim;
export const lineOuidToActivateSelector = (state: RootState) => state.signUp.simCardScan.lineOuid;
export const SIMPrice = (state: RootState) => state.signUp.simCardScan.eSimPrice;
