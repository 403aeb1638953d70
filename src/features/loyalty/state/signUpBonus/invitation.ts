import { createAction, createReducer } from '@reduxjs/toolkit';

import { isLoggedInSelector, signInSuccess } from '@/features/account/state';
import type { RootState } from '@/services/store';

import { setGodfatherExternalId } from './actions';

/** An invitation that was accepted on this phone. It outlasts a restart and a sign-out. */
interface Invitation {
  readonly code: string | null;
  /** Whoever was signed in, or signed in next, by their external id. It is never for anybody else. */
  readonly customer: string | null;
}

const none: Invitation = { code: null, customer: null };

/** Null forgets it. */
export const keepInvitation = createAction(
  'KEEP_INVITATION',
  (code: string | null, customer: string | null = null) => ({
    payload: { code, customer },
  }),
);

export const invitationReducer = createReducer(none, builder =>
  builder
    .addCase(keepInvitation, (_, { payload }) => payload)
    .addCase(setGodfatherExternalId, (state, { payload }) => (payload.godfatherExternalId ? state : none))
    .addCase(signInSuccess, (state, { payload: { externalId = null } }) => {
      const isTheirs = state.customer === null || state.customer === externalId;
      return state.code && isTheirs ? { ...state, customer: externalId } : none;
    }),
);

/** Signed out, it is kept back from whoever holds the phone once it belongs to somebody. */
export const keptInvitationSelector = (state: RootState) =>
  state.invitation.customer === null || isLoggedInSelector(state) ? state.invitation.code : null;
