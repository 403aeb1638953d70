import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import type { Amounts } from '@/platform';

import { setIsEsim, setSIMCardNumber } from './actions';

/** The SIM that is being activated. */
export interface SimCardScanState {
  readonly SIMSerialNumber: string;
  readonly isEsim: boolean;
  /** In cents. A SIM card has none. */
  readonly eSimPrice?: Amounts;
}

const initialState: SimCardScanState = { SIMSerialNumber: '', isEsim: false };

export const simCardScanReducer = createReducer(initialState, builder =>
  builder.addMatcher(isAnyOf(setSIMCardNumber, setIsEsim), (sim, { payload }) => ({ ...sim, ...payload })),
);
