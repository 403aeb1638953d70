import { hasErrorSelector, isLoadingSelector } from '@/services/loadingStatus';
import type { AppThunk, RootState } from '@/services/store';

import { verdictOnInvitationSelector, verifyGodfather } from '../../state';

export type LandingState = 'unasked' | 'checking' | 'unchecked' | 'valid' | 'invalid';

/** What may be said about the invitation with that code. */
export function landingStateSelector(state: RootState, code: string): LandingState {
  if (isLoadingSelector(state, 'verifyGodfather') || isLoadingSelector(state, 'fetchReferralBonuses'))
    return 'checking';
  if (hasErrorSelector(state, 'verifyGodfather')) return 'unchecked';

  const holds = verdictOnInvitationSelector(state, code);
  if (holds === undefined) return 'unasked';
  return holds ? 'valid' : 'invalid';
}

/** The end of a session, which a start may find out late, cancels the check. */
export const askOnceMore =
  (code: string): AppThunk =>
  (dispatch, getState) => {
    if (landingStateSelector(getState(), code) === 'unasked') dispatch(verifyGodfather(code));
  };
