import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { forgetActivation } from '@/features/lines/state';
import type { Amounts, Ouid } from '@/platform';

import { setIsEsim, setLineToActivate, setSIMCardNumber } from './actions';

/** The SIM that is being activated. */
export interface SimCardScanState {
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
    .addMatcher(
      action => forgetActivation.match(action),
      () => initialState,
    )
    .addMatcher(isAnyOf(setSIMCardNumber, setIsEsim, setLineToActivate), (sim, { payload }) => ({
      ...sim,
      ...payload,
    })),
);
