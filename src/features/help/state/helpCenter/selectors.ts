import { AppConfig } from '@/config';
import { customerEmailSelector } from '@/features/account/state';
import type { RootState } from '@/services/store';

import { helpDeskFor } from './client';

// Each is undefined until it has been read.
export const issuesSelector = (state: RootState) => state.helpCenter.issues.requests;
export const articlesSelector = (state: RootState) => state.helpCenter.articles?.articles;
export const detailSelector = (state: RootState, ticketId: number) => state.helpCenter.detail[ticketId];

/** Outside production, all customers see the tickets of the test account. */
export const helpDeskEmailSelector = (state: RootState) =>
  AppConfig.communityUseCustomerEmail ? customerEmailSelector(state) : AppConfig.communityTestingEmail;

const helpDeskSelector = (state: RootState) => helpDeskFor(helpDeskEmailSelector(state));

export const isHelpDeskClosedSelector = (state: RootState) => state.helpCenter.isClosed;

/**
 * False in the web build, in production for a customer who isn't signed in, and while the help desk refuses the app.
 * The app then links to the help desk's own pages.
 */
export const canUseHelpDeskSelector = (state: RootState) =>
  !isHelpDeskClosedSelector(state) && helpDeskSelector(state) !== undefined;

/** What a request for this attachment of a ticket must send. */
export const credentialSelector = (state: RootState, url: string) => helpDeskSelector(state)?.credentialFor(url);
