import { createReducer } from '@reduxjs/toolkit';

import type { InboxFetcher } from '@/device/vendors/inbox';
import { has } from '@/i18n';

import {
  fetchNotifications,
  fetchNotificationsSuccess,
  fetchPromosNotificationsSuccess,
  fetchUpdatesNotificationsFailure,
  fetchUpdatesNotificationsSuccess,
  seeNotificationRequest,
  setBatchFetcher,
  type PlatformNotice,
} from './actions';
import type { InboxNotification } from './message';

export interface InboxState {
  readonly fetcher?: InboxFetcher;
  readonly updates?: readonly InboxNotification[];
  readonly promos?: readonly InboxNotification[];
  /** True if the latest fetch has failed. */
  readonly hasFailed?: boolean;
}

/** At first, a list of the platform's notices. The first change by the push inbox replaces it with an `InboxState`. */
type NotificationsState = readonly PlatformNotice[] | InboxState;

export const isListForm = (state: NotificationsState): state is readonly PlatformNotice[] => Array.isArray(state);

const changed = (state: NotificationsState, change: InboxState): InboxState =>
  isListForm(state) ? change : { ...state, ...change };

export const notificationsReducer = createReducer<NotificationsState>([], builder =>
  builder
    .addCase(setBatchFetcher, (state, { payload }) => changed(state, payload))
    .addCase(fetchNotifications, state => (isListForm(state) ? state : changed(state, { hasFailed: false })))
    .addCase(fetchUpdatesNotificationsFailure, state => changed(state, { hasFailed: true }))
    .addCase(fetchUpdatesNotificationsSuccess, (state, { payload }) =>
      changed(state, { updates: payload.notifications }),
    )
    .addCase(fetchPromosNotificationsSuccess, (state, { payload }) => changed(state, { promos: payload.notifications }))
    .addCase(fetchNotificationsSuccess, (state, { notifications }) =>
      isListForm(state) ? notifications.filter(({ type }) => has(`NOTIFICATION_${type}`)) : state,
    )
    .addCase(seeNotificationRequest, (state, { ouid }) => {
      if (!isListForm(state)) return state;
      const seen = state.find(notice => notice.ouid === ouid);
      return seen ? state.filter(notice => notice !== seen) : state;
    }),
);
