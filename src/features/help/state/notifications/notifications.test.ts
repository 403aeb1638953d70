import { AppConfig } from '@/config';
import { fetchCustomerSuccess } from '@/features/account/state';
import { velmora, type FormattedCustomer } from '@/platform';
import { appStore, until } from '@test/appStore';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';

import {
  closeNotification,
  closeNotifications,
  fetchNotifications,
  fetchNotificationsSuccess,
  fetchUpdatesNotificationsSuccess,
} from './actions';
import { inboxKeyOf } from './inboxKey';
import { inboxNotificationOf } from './message';
import { inboxStatusSelector, notificationsSelector, updatesNotificationSelector } from './selectors';

// A new store reads the label files, whose answer would come after these short tests have ended.
jest.mock('@/i18n/labels');

const local = withLocalPlatform();

test.each([
  [
    { identifier: 'm', date: 5, isUnread: true, payload: { eventName: 'TOPUP_OK' } },
    { ouid: 'm', notificationDate: 5, isRead: false, type: 'TOPUP_OK' },
  ],
  [{ date: new Date(7) }, { ouid: undefined, notificationDate: 7, isRead: true, type: 'VOUCHER_OK' }],
  [{ payload: { eventName: null } }, { type: 'VOUCHER_OK' }],
  [{ payload: { eventName: '' } }, { type: '' }],
  [{ payload: { Body: 'payload', Code: 2026 } }, { content: { Body: 'payload', Code: '2026' } }],
  [{ payload: { Body: 'payload' }, data: { CTA: 'Go' } }, { content: { Body: undefined, CTA: 'Go' } }],
  [
    { date: 'soon', title: {}, payload: 'text', parameters: 3, data: { Body: [] } },
    { notificationDate: 0, title: undefined, type: 'VOUCHER_OK', parameters: {}, content: { Body: undefined } },
  ],
])('the message %j is read as %j', (message, fields) => {
  expect(inboxNotificationOf(message)).toMatchObject(fields);
});

const PICTURE = 'https://push.example/sale.png';
const added = {
  messageId: 7,
  image: PICTURE,
  parameters: { credit: [] },
  data: { Body: '<b>Sale</b>', Code: 'HORSE', CTA: 'Go', CTA_Link: 'velmora://rewards' },
};

test.each([
  ['on an iPhone', added],
  ['on Android', { ...added, parameters: '{"credit":[]}', data: JSON.stringify(added.data) }],
])("what the sender has added is found where the push vendor's library leaves it %s", (_, payload) => {
  const { data, messageId, ...fields } = added;
  expect(inboxNotificationOf({ payload })).toMatchObject({ ...fields, messageId: '7', content: data });
});

test.each([
  [{ iOSAttachmentURL: PICTURE }],
  [{ payload: { 'com.batch': { at: { u: PICTURE, t: 'image/png' } } } }],
  [{ payload: { 'com.batch': { bp: { u: PICTURE } } } }],
])('a message keeps the picture with which it was pushed: %j', message => {
  expect(inboxNotificationOf(message).image).toBe(PICTURE);
});

test('the key is the digest that the push service works out', () => {
  const given = { apiKey: '0123456789ABCDEF0123456789ABCD', secret: '0123456789abcdef0123456789abcdef' };
  expect(inboxKeyOf({ ...given, externalId: 'AINAX1001' })).toBe(
    'c09aa0e49faac3ffb84ddc7d128128d468e0d2a529db473aa4a74ccb4fece07e',
  );
});

test("the newest comes first, and equal dates keep the inbox's order", async () => {
  const store = await appStore();
  const messages = [1, 2, 2].map((date, identifier) => inboxNotificationOf({ identifier, date }));
  store.dispatch(fetchUpdatesNotificationsSuccess(messages));
  expect(updatesNotificationSelector(store.getState()).map(({ ouid }) => ouid)).toEqual(['1', '2', '0']);
});

test.each([
  { secret: undefined, statuses: [], fetchers: [] },
  { secret: { android: 'wrong' }, statuses: [403], fetchers: [['AINAX1001', 25]] },
])('with the secret $secret the inbox counts as failed, not as empty', async ({ secret, statuses, fetchers }) => {
  Object.assign(AppConfig, { INBOX_URL: `${local.url}/inbox`, BATCH_INBOX_SECRET: secret });
  const store = await appStore();
  store.dispatch(fetchNotifications());
  store.dispatch(fetchCustomerSuccess({ externalId: 'AINAX1001' } as FormattedCustomer));

  await until(store, state => inboxStatusSelector(state) === 'failed');

  expect((await local.control.requests('/inbox')).map(({ status }) => status)).toEqual(statuses);
  expect(callsTo('inbox.getFetcher')).toEqual(fetchers);
});

test("the platform's notices are kept if they have a text, acknowledged when closed, and don't change the inbox", async () => {
  const see = jest.spyOn(velmora, 'seeNotification').mockResolvedValue();
  const store = await appStore();
  const notices = ['TOPUP_OK', 'UNHEARD_OF', 'TOPUP_KO'].map(type => ({ ouid: type, type }));

  store.dispatch(fetchNotificationsSuccess(notices));
  store.dispatch(closeNotification());
  store.dispatch(closeNotifications());
  expect(see.mock.calls).toEqual([['TOPUP_OK'], ['TOPUP_KO']]);
  expect(notificationsSelector(store.getState())).toEqual([]);

  store.dispatch(fetchUpdatesNotificationsSuccess([inboxNotificationOf({ identifier: 'TOPUP_OK' })]));
  store.dispatch(fetchNotificationsSuccess(notices));
  store.dispatch(closeNotification('TOPUP_OK'));
  expect(updatesNotificationSelector(store.getState())).toHaveLength(1);
});
