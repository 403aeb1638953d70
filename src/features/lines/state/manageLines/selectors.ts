import { individualLastUpdateIsValidSelector, isIndividualValidSelector } from '@/features/account/state';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

export const nextActionAfterSwapSIM = (state: RootState) => state.manageLines.nextAction;

/** From the start of a suspension, resumption, termination or swap until its result page opens. */
export const isLineOperationRunningSelector = (state: RootState) =>
  isLoadingSelector(state, 'suspendSwapTerminateLine');

/** A swap needs an identity that has just been checked. The answer depends on the clock. */
export const isIdentityFreshSelector = (state: RootState) =>
  isIndividualValidSelector(state) && individualLastUpdateIsValidSelector(state);
