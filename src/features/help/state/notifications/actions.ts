import { createAction } from '@reduxjs/toolkit';

import type { InboxFetcher } from '@/device/vendors/inbox';
import { ActionTypes, createFlatAction } from '@/services/store';

import type { InboxNotification } from './message';

export const fetchNotifications = createAction('FETCH_NOTIFICATIONS', (showLoading: boolean = false) => ({
  payload: { showLoading },
}));

export const markNotifications = createAction('MARK_NOTIFICATIONS', (ouid: string) => ({ payload: { ouid } }));

export const deleteNotifications = createAction('DELETE_NOTIFICATIONS', (ouid: string) => ({ payload: { ouid } }));

export const setBatchFetcher = createAction('SET_BATCH_FETCHER', (fetcher: InboxFetcher | undefined) => ({
  payload: { fetcher },
}));

const withNotifications = (notifications: readonly InboxNotification[]) => ({ payload: { notifications } });

export const fetchUpdatesNotificationsSuccess = createAction('FETCH_UPDATES_NOTIFICATIONS_SUCCESS', withNotifications);
export const fetchUpdatesNotificationsFailure = createAction('FETCH_UPDATES_NOTIFICATIONS_FAILURE');
export const fetchPromosNotificationsSuccess = createAction('FETCH_PROMOS_NOTIFICATIONS_SUCCESS', withNotifications);

/** A notification of the business platform, which has nothing to do with the push inbox. */
export interface PlatformNotice {
  readonly ouid: string;
  readonly type: string;
}

export const fetchNotificationsSuccess = createFlatAction(
  ActionTypes.FETCH_NOTIFICATIONS_SUCCESS,
  (notifications: readonly PlatformNotice[]) => ({ notifications }),
);

export const closeNotification = createAction('NOTIFICATIONS_CLOSE_ONE', (ouid?: string) => ({ payload: { ouid } }));
export const closeNotifications = createAction('NOTIFICATIONS_CLOSE_ALL');

export const seeNotificationRequest = createFlatAction(ActionTypes.SEE_NOTIFICATION_REQUEST, (ouid: string) => ({
  ouid,
}));
export const seeNotificationSuccess = createAction(ActionTypes.SEE_NOTIFICATION_SUCCESS);
export const seeNotificationFailure = createFlatAction(ActionTypes.SEE_NOTIFICATION_FAILURE, (error: unknown) => ({
  error,
}));
