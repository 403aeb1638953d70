import { isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

export const nextActionAfterSwapSIM = (state: RootState) => state.manageLines.nextAction;

/** From the start of a suspension, resumption, termination or swap until its result page opens. */
export const isLineOperationRunningSelector = (state: RootState) =>
  isLoadingSelector(state, 'suspendSwapTerminateLine');
