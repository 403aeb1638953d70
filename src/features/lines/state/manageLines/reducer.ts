import { createReducer } from '@reduxjs/toolkit';

import { setNextActionSwapSim, type NextAction } from './actions';

export interface ManageLinesState {
  readonly nextAction: NextAction | null;
}

export const manageLinesReducer = createReducer<ManageLinesState>({ nextAction: null }, builder =>
  builder.addCase(setNextActionSwapSim, (state, { payload }) => {
    state.nextAction = payload.nextAction;
  }),
);
