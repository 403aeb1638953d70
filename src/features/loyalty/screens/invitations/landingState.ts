import { hasErrorSelector, isLoadingSelector } from '@/services/loadingStatus';
import type { AppThunk, RootState } from '@/services/store';

import { verdictOnInvitationSelector, verifyGodfather } from '../../state';

export type LandingState = 'unasked' | 'checking' | 'unchecked' | 'valid' | 'invalid';

/** Returns what the page can say about the invitation with this code. */
export function landingStateSelector(state: RootState, code: string): LandingState {
  if (isLoadingSelector(state, 'verifyGodfather') || isLoadingSelector(state, 'fetchReferralBonuses'))
    return 'checking';
  if (hasErrorSelector(state, 'verifyGodfather')) return 'unchecked';

  const holds = verdictOnInvitationSelector(state, code);
  if (holds === undefined) return 'unasked';
  return holds ? 'valid' : 'invalid';
}

/**
 * Checks the code again if the first check was cancelled. A sign-out cancels it, and the app may notice only after its
 * start that the last session has ended.
 */
export const askOnceMore =
  (code: string): AppThunk =>
  (dispatch, getState) => {
    if (landingStateSelector(getState(), code) === 'unasked') dispatch(verifyGodfather(code));
  };
