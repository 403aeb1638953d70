import { createAction, createReducer } from '@reduxjs/toolkit';

import { isLoggedInSelector, signInSuccess } from '@/features/account/state';
import { endFromNews, updateOrders, type OrderUpdate } from '@/features/dashboard/state';
import type { RootState } from '@/services/store';

import { setGodfatherExternalId } from './actions';

/** An invitation that the customer has accepted on this phone. It survives a restart and a sign-out. */
interface Invitation {
  readonly code: string | null;
  /**
   * The external id of the customer who was signed in, or who signed in next. No other customer can use the invitation.
   */
  readonly customer: string | null;
  /** When the last SIM order or activation was sent. It may use the invitation. */
  readonly orderDate: number | null;
  /**
   * True once that order has used the invitation. If the order fails, even much later, the invitation can be used
   * again.
   */
  readonly isUsed: boolean;
}

const unused = { orderDate: null, isUsed: false };
const none: Invitation = { code: null, customer: null, ...unused };

/** Keeps an accepted invitation. A `code` of null forgets it. */
export const keepInvitation = createAction(
  'KEEP_INVITATION',
  (code: string | null, customer: string | null = null) => ({
    payload: { code, customer },
  }),
);

function afterNews(invitation: Invitation, news: OrderUpdate): Invitation {
  const { code, isUsed, orderDate } = invitation;
  if (news.is === 'sent') {
    const isForLine = news.order.kind === 'activation' || news.order.kind === 'simOrder';
    return code && !isUsed && isForLine ? { ...invitation, orderDate: news.orderDate } : invitation;
  }
  const end = news.orderDate === orderDate && endFromNews(news);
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
    .addCase(updateOrders, (state, { payload }) => payload.reduce(afterNews, state))
    .addCase(signInSuccess, (state, { payload: { externalId = null } }) => {
      const isTheirs = state.customer === null || state.customer === externalId;
      return state.code && isTheirs ? { ...state, customer: externalId } : none;
    }),
);

/**
 * The invitation that can be used now. Once it belongs to a customer, it is hidden while she is signed out, as another
 * person may be using the phone.
 */
export function keptInvitationSelector(state: RootState) {
  const { code, customer, isUsed } = state.invitation;
  return !isUsed && (customer === null || isLoggedInSelector(state)) ? code : null;
}
