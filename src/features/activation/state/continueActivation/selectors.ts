import type { RootState } from '@/services/store';

export const lastCheckpointSelector = (state: RootState) => state.continueActivation.lastCheckpoint;
export const skipContinueActivationStateSelector = (state: RootState) =>
  state.continueActivation.skipContinueActivation;
export const haveSeenModalSelector = (state: RootState) => state.continueActivation.haveSeenModal;
