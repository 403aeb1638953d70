import { createAction, createReducer } from '@reduxjs/toolkit';

import { isLoggedInSelector, signInSuccess } from '@/features/account/state';
import { endIn, ordersHeard, type NewsOfOrder } from '@/features/dashboard/state';
import type { RootState } from '@/services/store';

import { setGodfatherExternalId } from './actions';

/** An invitation that was accepted on this phone. It outlasts a restart and a sign-out. */
interface Invitation {
  readonly code: string | null;
  /** Whoever was signed in, or signed in next, by their external id. It is never for anybody else. */
  readonly customer: string | null;
  /** When the order for a line was sent that may take it along. */
  readonly orderDate: number | null;
  /** That order has taken it. Only its failure, however late, gives it back. */
  readonly isUsed: boolean;
}

const unused = { orderDate: null, isUsed: false };
const none: Invitation = { code: null, customer: null, ...unused };

/** Null forgets it. */
export const keepInvitation = createAction(
  'KEEP_INVITATION',
  (code: string | null, customer: string | null = null) => ({
    payload: { code, customer },
  }),
);

function afterNews(invitation: Invitation, news: NewsOfOrder): Invitation {
  const { code, isUsed, orderDate } = invitation;
  if (news.is === 'sent') {
    const isForLine = news.order.kind === 'activation' || news.order.kind === 'simOrder';
    return code && !isUsed && isForLine ? { ...invitation, orderDate: news.orderDate } : invitation;
  }
  const end = news.orderDate === orderDate && endIn(news);
  if (!end) return invitation;
  return end === 'completed' ? none : { ...invitation, ...unused };
}

export const invitationReducer = createReducer(none, builder =>
  builder
    .addCase(keepInvitation, (_, { payload }) => ({ ...payload, ...unused }))
    .addCase(setGodfatherExternalId, (state, { payload }) => {
      if (payload.godfatherExternalId) return state;
      return state.orderDate === null ? none : { ...state, isUsed: true };
    })
    .addCase(ordersHeard, (state, { payload }) => payload.reduce(afterNews, state))
    .addCase(signInSuccess, (state, { payload: { externalId = null } }) => {
      const isTheirs = state.customer === null || state.customer === externalId;
      return state.code && isTheirs ? { ...state, customer: externalId } : none;
    }),
);

/** Signed out, it is kept back from whoever holds the phone once it belongs to somebody. */
export function keptInvitationSelector(state: RootState) {
  const { code, customer, isUsed } = state.invitation;
  return !isUsed && (customer === null || isLoggedInSelector(state)) ? code : null;
}
