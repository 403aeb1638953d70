/*
 * Keeps the step that follows a SIM swap until another replaces it, or until forgetting the
 * activation brings back the initial null.
 */
import { createReducer } from '@reduxjs/toolkit';

import { forgetActivation, setNextActionSwapSim, type NextAction } from './actions';

interface ManageLinesState {
  readonly nextAction: NextAction | null;
}

const initialState: ManageLinesState = { nextAction: null };

export const manageLinesReducer = createReducer(initialState, builder =>
  builder
    .addCase(setNextActionSwapSim, (_, { payload }) => ({ nextAction: payload.nextAction }))
    .addCase(forgetActivation, () => initialState),
);
