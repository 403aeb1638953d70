import { createReducer } from '@reduxjs/toolkit';

import { closeHelpDesk, reopenHelpDesk, setArticles, setDetail, setIssues } from './actions';
import type { HelpArticle, HelpDeskTicket, TicketComment } from './records';

interface HelpCenterState {
  /** True while the help desk refuses what the app asks for this customer. */
  readonly isClosed: boolean;
  readonly issues: { readonly requests?: readonly HelpDeskTicket[] };
  readonly articles: { readonly articles: readonly HelpArticle[] } | null;
  /** The comments by ticket, so that a late answer doesn't show on another ticket's page. */
  readonly detail: Readonly<Partial<Record<number, readonly TicketComment[]>>>;
}

const initial: HelpCenterState = { isClosed: false, issues: {}, articles: null, detail: {} };

export const helpCenterReducer = createReducer(initial, builder =>
  builder
    .addCase(closeHelpDesk, state => ({ ...state, isClosed: true }))
    .addCase(reopenHelpDesk, state => ({ ...state, isClosed: false }))
    .addCase(setIssues, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(setArticles, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(setDetail, (state, { payload: { detail } }) => ({
      ...state,
      detail: { ...state.detail, [detail.id]: detail.comments },
    })),
);
