import { createReducer } from '@reduxjs/toolkit';

import { setContinueActivationCheckpoint, type ActivationCheckpoint } from './actions';

interface ContinueActivationState {
  readonly lastCheckpoint: ActivationCheckpoint | null;
}

const initialState: ContinueActivationState = { lastCheckpoint: null };

export const continueActivationReducer = createReducer(initialState, builder =>
  builder.addCase(setContinueActivationCheckpoint, (_, { checkpoint }) => ({ lastCheckpoint: checkpoint })),
);
