import { createReducer } from '@reduxjs/toolkit';

import {
  selectLineContinueActivation,
  setContinueActivationCheckpoint,
  setHaveSeenModal,
  type ActivationCheckpoint,
} from './actions';

interface ContinueActivationState {
  /** While true, no checkpoint is saved. */
  readonly skipContinueActivation: boolean;
  readonly lastCheckpoint: ActivationCheckpoint | null;
  readonly haveSeenModal: boolean;
}

const initialState: ContinueActivationState = {
  skipContinueActivation: false,
  lastCheckpoint: null,
  haveSeenModal: false,
};

export const continueActivationReducer = createReducer(initialState, builder =>
  builder
    .addCase(selectLineContinueActivation, (state, { skipContinueActivation }) => {
      state.skipContinueActivation = skipContinueActivation;
    })
    .addCase(setContinueActivationCheckpoint, (state, { checkpoint }) => {
      state.lastCheckpoint = checkpoint;
    })
    .addCase(setHaveSeenModal, (state, { haveSeen }) => {
      state.haveSeenModal = haveSeen;
    }),
);
