import type { RootState } from '@/services/store';

export const lastCheckpointSelector = (state: RootState) => state.continueActivation.lastCheckpoint;
