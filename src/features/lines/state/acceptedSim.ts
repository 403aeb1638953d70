import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { Amounts, Ouid } from '@/platform';
import type { RootState } from '@/services/store';

import { forgetActivation } from './manageLines/actions';

export const setSIMCardNumber = createAction(
  'SIGNUP_SET_SIM_CARD_NUMBER',
  (SIMSerialNumber: string, eSimPrice?: Amounts) => ({ payload: { SIMSerialNumber, eSimPrice } }),
);

/** The line that an activation is for: an ordered one or a new one. "none" if no activation can be sent. */
type LineToActivate = Readonly<{ ouid: Ouid }> | 'newLine' | 'none';

export const setLineToActivate = createAction('SIGNUP_SET_LINE_TO_ACTIVATE', (lineToActivate: LineToActivate) => ({
  payload: { lineToActivate },
}));

export const setIsEsim = createAction('SIGNUP_SET_IS_ESIM', (isEsim: boolean) => ({ payload: { isEsim } }));

/** The SIM that the customer activates, or to which she moves a line. */
interface SimCardScanState {
  readonly SIMSerialNumber: string;
  readonly isEsim: boolean;
  /** In cents. Undefined for a SIM card. */
  readonly eSimPrice?: Amounts;
  /** The current line may be another one after a visit to the dashboard. */
  readonly lineToActivate: LineToActivate;
}

const initialState: SimCardScanState = { SIMSerialNumber: '', isEsim: false, lineToActivate: 'none' };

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
export const lineToActivateSelector = (state: RootState) => state.signUp.simCardScan.lineToActivate;
export const SIMPrice = (state: RootState) => state.signUp.simCardScan.eSimPrice;
