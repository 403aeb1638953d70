import { customerSelector } from '@/features/account/state';
import { createSelector, type RootState } from '@/services/store';

import type { InboxNotification } from './message';
import { isListForm, type InboxState } from './reducer';

export const notificationsSelector = (state: RootState) => state.notifications;

const inboxOf = ({ notifications }: RootState): InboxState => (isListForm(notifications) ? {} : notifications);

const newestFirst = (messages: readonly InboxNotification[] = []) =>
  [...messages].sort((one, other) => other.notificationDate - one.notificationDate);

export const updatesNotificationSelector = createSelector([(state: RootState) => inboxOf(state).updates], newestFirst);
export const promosNotificationSelector = createSelector([(state: RootState) => inboxOf(state).promos], newestFirst);

export function haveUnreadNotificationSelector(state: RootState) {
  const { updates = [], promos = [] } = inboxOf(state);
  return [...updates, ...promos].some(({ isRead }) => !isRead);
}

export const batchFetcherSelector = (state: RootState) => inboxOf(state).fetcher;

export const hasNotificationsSelector = ({ notifications }: RootState) =>
  isListForm(notifications) && notifications.length > 0;

/** Returns why a list has no messages. Without the customer's record, the inbox can't be read. */
export function inboxStatusSelector(state: RootState) {
  const { updates, hasFailed } = inboxOf(state);
  if (updates) return 'empty';
  const customer = customerSelector(state);
  if (!customer) return state.customer.failure ? 'failed' : 'loading';
  if (!customer.externalId) return 'empty';
  return hasFailed ? 'failed' : 'loading';
}
