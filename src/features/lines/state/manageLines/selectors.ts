import { individualLastUpdateIsValidSelector, isIndividualValidSelector } from '@/features/account/state';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

export const nextActionAfterSwapSIM = (state: RootState) => state.manageLines.nextAction;

/** True from the start of a suspension, resumption, termination or swap until its result page opens. */
export const isLineOperationRunningSelector = (state: RootState) =>
  isLoadingSelector(state, 'suspendSwapTerminateLine');

/** Whether the identity was checked recently enough for a swap. Depends on the time, so don't keep the result. */
export const isIdentityFreshSelector = (state: RootState) =>
  isIndividualValidSelector(state) && individualLastUpdateIsValidSelector(state);
