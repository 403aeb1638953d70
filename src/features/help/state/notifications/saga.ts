import { all, call, put, select, take } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { orElse } from '@/device/outcomes';
import { inbox } from '@/device/vendors/inbox';
import { customerExternalIdSelector, customerSelector, fetchCustomerSuccess } from '@/features/account/state';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { isRecord } from '@/services/records';
import { onEvery, onLatest, whileLoading } from '@/services/store';

import {
  closeNotification,
  closeNotifications,
  deleteNotifications,
  fetchNotifications,
  fetchUpdatesNotificationsFailure,
  fetchUpdatesNotificationsSuccess,
  markNotifications,
  seeNotificationFailure,
  seeNotificationRequest,
  seeNotificationSuccess,
  setBatchFetcher,
} from './actions';
import { inboxNotificationOf } from './message';
import { isListForm } from './reducer';
import { batchFetcherSelector, notificationsSelector, updatesNotificationSelector } from './selectors';

const MOST_MESSAGES = 25;

/** Returns undefined without this system's key and secret, or if the service refuses them. */
async function getbatchFetcher(externalId: string) {
  const system = platform.os === 'ios' ? 'ios' : 'android';
  const apiKey = AppConfig.BATCH_API_KEY?.[system];
  const secret = AppConfig.BATCH_INBOX_SECRET?.[system];
  if (!apiKey || !secret) return undefined;
  return orElse(undefined, async () => {
    const { inboxKeyOf } = await import('./inboxKey');
    const authenticationKey = inboxKeyOf({ apiKey, secret, externalId });
    return inbox.getFetcher({ identifier: externalId, authenticationKey }, MOST_MESSAGES);
  });
}

function* readInbox() {
  const externalId = yield* select(customerExternalIdSelector);
  if (!externalId) return;
  if (!platform.isPhone) return void (yield* put(fetchUpdatesNotificationsSuccess([])));

  if (!(yield* select(batchFetcherSelector))) yield* put(setBatchFetcher(yield* call(getbatchFetcher, externalId)));
  const fetcher = yield* select(batchFetcherSelector);
  const messages = yield* call(() => orElse(undefined, () => fetcher?.fetchNew()));
  yield* put(
    messages
      ? fetchUpdatesNotificationsSuccess(messages.filter(isRecord).map(inboxNotificationOf))
      : fetchUpdatesNotificationsFailure(),
  );
}

function* fetchNotificationsSaga({ payload: { showLoading } }: ReturnType<typeof fetchNotifications>) {
  // After a sign-in the dashboard asks for the inbox before the customer's record has arrived.
  if (!(yield* select(customerSelector))) yield* take(fetchCustomerSuccess.type);
  yield* showLoading ? whileLoading('fetchNotifications', readInbox) : readInbox();
}

// The inbox shows a change only in the next fetch, so both workers below end with one.

function* markNotificationsSaga({ payload: { ouid } }: ReturnType<typeof markNotifications>) {
  const fetcher = yield* select(batchFetcherSelector);
  yield* whileLoading('markNotifications', function* () {
    yield* call(() => orElse(undefined, () => fetcher?.markRead(ouid)));
  });
  yield* put(fetchNotifications());
}

function* deleteNotificationsSaga({ payload: { ouid } }: ReturnType<typeof deleteNotifications>) {
  const fetcher = yield* select(batchFetcherSelector);
  if (!fetcher) throw new Error('There is no inbox to delete from');
  let failure: unknown;
  try {
    yield* whileLoading('deleteNotifications', function* () {
      yield* call(fetcher.markDeleted, ouid);
    });
  } catch (error) {
    failure = error;
  }
  yield* put(fetchNotifications());
  if (!failure) return;
  // Perhaps only the answer was lost. The message is deleted if the new list doesn't contain it.
  yield* take([fetchUpdatesNotificationsSuccess.type, fetchUpdatesNotificationsFailure.type]);
  const messages = yield* select(updatesNotificationSelector);
  if (messages.some(message => message.ouid === ouid)) HandleErrorService.showToastError(failure);
}

function* closeNotificationSaga({ payload: { ouid } }: ReturnType<typeof closeNotification>) {
  if (!ouid) return;
  yield* put(seeNotificationRequest(ouid));
  try {
    yield* call([velmora, 'seeNotification'], ouid);
    yield* put(seeNotificationSuccess());
  } catch (error) {
    yield* put(seeNotificationFailure(error));
  }
}

function* closeNotificationsSaga() {
  const notices = yield* select(notificationsSelector);
  if (isListForm(notices)) yield* all(notices.map(({ ouid }) => put(closeNotification(ouid))));
}

export function* notificationSaga() {
  yield* onLatest(fetchNotifications, fetchNotificationsSaga);
  yield* onEvery(markNotifications, markNotificationsSaga);
  yield* onEvery(deleteNotifications, deleteNotificationsSaga);
  yield* onEvery(closeNotification, closeNotificationSaga);
  yield* onEvery(closeNotifications, closeNotificationsSaga);
}
