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

/**
 * False in the web build, and in production for a customer who isn't signed in. The app then links to the help desk's
 * own pages.
 */
export const canUseHelpDeskSelector = (state: RootState) => helpDeskFor(helpDeskEmailSelector(state)) !== undefined;
