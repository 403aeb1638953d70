import { hasErrorSelector, isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

import { verdictOnInvitationSelector } from '../../state';

export type LandingState = 'checking' | 'unchecked' | 'valid' | 'invalid';

/** What may be said about the invitation with that code. Before its check has begun, it counts as being checked. */
export function landingStateSelector(state: RootState, code: string): LandingState {
  if (isLoadingSelector(state, 'verifyGodfather') || isLoadingSelector(state, 'fetchReferralBonuses'))
    return 'checking';
  if (hasErrorSelector(state, 'verifyGodfather')) return 'unchecked';

  const holds = verdictOnInvitationSelector(state, code);
  if (holds === undefined) return 'checking';
  return holds ? 'valid' : 'invalid';
}
