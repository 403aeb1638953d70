import { createAction } from '@reduxjs/toolkit';

import type { PhotoFile } from '@/device/phone/photo';
import type { RouteName } from '@/services/navigation';

import type { HelpTopic } from './client';
import type { HelpArticle, HelpDeskTicket, TicketComment } from './records';

export type { HelpTopic };

const newTicket = (title: string, issue: string, photo?: PhotoFile, nextPage: RouteName | null = null) => ({
  payload: { title, issue, photo, nextPage },
});

export const submitIssue = createAction('SUBMIT_ISSUE', newTicket);
export const deleteAccount = createAction('DELETE_ACCOUNT', newTicket);

export const updateIssue = createAction('UPDATE_ISSUE', (issueId: number, comment: string, photo?: PhotoFile) => ({
  payload: { issueId, comment, photo },
}));

export const fetchIssues = createAction('GET_ISSUES');
export const fetchDetail = createAction('FETCH_DETAIL', (id: number) => ({ payload: { id } }));
export const fetchArticles = createAction('GET_ARTICLES');
export const searchArticles = createAction('SEARCH_ARTICLES', (search: string) => ({ payload: { search } }));

/** Opens the topic's articles, or the help centre's website if the app can't read them. */
export const openHelpTopic = createAction('OPEN_HELP_TOPIC', (topic: HelpTopic) => ({ payload: { topic } }));

/** Opens the help centre's website, with the customer signed in. */
export const openHelpCentre = createAction('OPEN_HELP_CENTRE');

/** The help desk doesn't serve the app for that many seconds. Null means until the sign-out. */
export const closeHelpDesk = createAction('CLOSE_HELP_DESK', (seconds: number | null) => ({ payload: { seconds } }));
export const reopenHelpDesk = createAction('REOPEN_HELP_DESK');

export const setIssues = createAction('SET_ISSUES', (issues: { requests: HelpDeskTicket[] }) => ({
  payload: { issues },
}));

export const setArticles = createAction('SET_ARTICLES', (articles: { articles: HelpArticle[] }) => ({
  payload: { articles },
}));

export const setDetail = createAction('SET_DETAIL', (detail: { id: number; comments: TicketComment[] }) => ({
  payload: { detail },
}));
