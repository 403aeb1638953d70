import { createReducer } from '@reduxjs/toolkit';

import { setArticles, setDetail, setIssues } from './actions';
import type { HelpArticle, HelpDeskTicket, TicketComment } from './records';

interface HelpCenterState {
  readonly issues: { readonly requests?: readonly HelpDeskTicket[] };
  readonly articles: { readonly articles: readonly HelpArticle[] } | null;
  /** The comments by ticket, so that a late answer doesn't show on another ticket's page. */
  readonly detail: Readonly<Partial<Record<number, readonly TicketComment[]>>>;
}

export const helpCenterReducer = createReducer<HelpCenterState>({ issues: {}, articles: null, detail: {} }, builder =>
  builder
    .addCase(setIssues, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(setArticles, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(setDetail, (state, { payload: { detail } }) => ({
      ...state,
      detail: { ...state.detail, [detail.id]: detail.comments },
    })),
);
