import { BatchInbox, BatchMessaging, BatchProfile, BatchPush, BatchUser } from '@batch.com/react-native-plugin';
import { getDocs } from '@react-native-firebase/firestore';
import { getDownloadURL, getStorage, putFile } from '@react-native-firebase/storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { isAvailableAsync, requestReview } from 'expo-store-review';
import { Linking } from 'react-native';
import { addEventListener, initialize, login, openMessagingView } from 'react-native-zendesk-messaging';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { fails, giveVendorSettings, rejects } from '@test/vendors';

import { OverlayHost } from '../overlay';
import { openDialogs } from '../phone/openDialogs';
import { storeRating } from '../phone/storeRating.native';
import { captcha } from './captcha.native';
import { captchaPage } from './captchaPage';
import { chat } from './chat.native';
import { cloudContent } from './cloudContent.native';
import { cloudFiles } from './cloudFiles.native';
import { inbox } from './inbox.native';
import { push } from './push.native';

jest.mock('@batch.com/react-native-plugin', () => ({
  BatchPush: { setShowForegroundNotification: jest.fn(), getInitialURL: jest.fn() },
  BatchInbox: { getFetcher: jest.fn() },
  BatchUser: { getInstallationID: jest.fn() },
  BatchProfile: { identify: jest.fn() },
  BatchMessaging: { disableDoNotDisturbAndShowPendingMessage: jest.fn() },
}));
jest.mock('react-native-zendesk-messaging', () => ({
  initialize: jest.fn(),
  login: jest.fn(),
  openMessagingView: jest.fn(),
  addEventListener: jest.fn(),
}));
jest.mock('@react-native-firebase/firestore', () => ({
  getFirestore: jest.fn(),
  collection: (_: unknown, name: string) => name,
  orderBy: (field: string, direction: string) => `${field} ${direction}`,
  query: (...parts: string[]) => parts,
  getDocs: jest.fn(),
}));
jest.mock('@react-native-firebase/storage', () => ({
  getStorage: jest.fn(),
  ref: (_: unknown, name: string) => name,
  putFile: jest.fn(),
  getDownloadURL: jest.fn(),
}));
jest.mock('expo-store-review', () => ({ isAvailableAsync: jest.fn(), requestReview: jest.fn() }));
jest.mock('react-native-webview', () => jest.requireActual('@test/phone/webView'));

afterEach(() => jest.clearAllMocks());

test("push stays silent with only the local inbox's key", async () => {
  push.showInForeground();
  await push.setUserIdentifier('AINAX1001');
  expect(await push.installationId()).toBeNull();
  expect(BatchPush.setShowForegroundNotification).not.toHaveBeenCalled();
  expect(BatchProfile.identify).not.toHaveBeenCalled();
});

test("the vendor's inbox is read and marked through one fetcher, which keeps its key private", async () => {
  giveVendorSettings();
  const user = { identifier: 'AINAX1001', authenticationKey: 'digest' };
  const vendorFetcher = {
    user,
    fetchNewNotifications: async () => ({ notifications: [{ identifier: 'm1' }] }),
    markNotificationAsRead: jest.fn(),
    markNotificationAsDeleted: jest.fn(),
  };
  (BatchInbox.getFetcher as jest.Mock).mockResolvedValue(vendorFetcher);

  const fetcher = await inbox.getFetcher(user, 25);
  await fetcher.markRead('m1');
  await fetcher.markDeleted('m2');

  expect(await fetcher.fetchNew()).toEqual([{ identifier: 'm1' }]);
  expect(jest.mocked(BatchInbox.getFetcher).mock.calls).toEqual([[{ fetchLimit: 25, maxPageSize: 25, user }]]);
  expect(vendorFetcher.markNotificationAsRead.mock.calls).toEqual([['m1']]);
  expect(vendorFetcher.markNotificationAsDeleted.mock.calls).toEqual([['m2']]);
  expect(JSON.stringify(fetcher)).not.toContain('digest');
});

test('a build without push still learns the link that opened it', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValueOnce('zorbik://login');
  expect(await push.initialUrl()).toBe('zorbik://login');
});

test.each([fails, rejects])('of push, only the id and the held message pass failures on (%#)', async failure => {
  giveVendorSettings();
  jest.mocked(BatchPush.setShowForegroundNotification).mockImplementation(failure);
  jest.mocked(BatchPush.getInitialURL).mockImplementation(failure);
  jest.mocked(BatchUser.getInstallationID).mockImplementation(failure);
  jest.mocked(BatchMessaging.disableDoNotDisturbAndShowPendingMessage).mockImplementation(failure);

  push.showInForeground();
  await push.setUserIdentifier('AINAX1001');
  expect(BatchPush.setShowForegroundNotification).toHaveBeenCalledWith(true);
  expect(BatchProfile.identify).toHaveBeenCalledWith('AINAX1001');
  expect(await push.initialUrl()).toBeNull();
  await expect(push.installationId()).rejects.toThrow();
  await expect(push.showHeldMessage()).rejects.toThrow();
});

test('the chat passes failures on, and does nothing without a channel key', async () => {
  jest.mocked(login).mockImplementation(fails);
  await chat.initialize('key');
  expect(initialize).toHaveBeenCalledWith({ channelKey: 'key' });
  await expect(chat.loginUser('token')).rejects.toThrow();
  const onRefusal = jest.fn();
  chat.onTokenRefused(onRefusal);

  AppConfig.ZENDESK_CHANNEL_KEY = undefined;
  await chat.loginUser('token');
  chat.onTokenRefused(onRefusal)();
  expect(jest.mocked(login).mock.calls).toEqual([['token']]);
  expect(jest.mocked(addEventListener).mock.calls).toEqual([['authenticationFailed', onRefusal]]);
});

test('after a start without a network the chat is set up when it is needed', async () => {
  let isReady = false;
  const answer = async () => (isReady ? undefined : fails());
  jest.mocked(login).mockImplementation(Object(answer));
  jest.mocked(openMessagingView).mockImplementation(answer);
  jest.mocked(initialize).mockImplementationOnce(rejects);
  await expect(chat.initialize('key')).rejects.toThrow();

  jest.mocked(initialize).mockImplementation(async () => void (isReady = true));
  await chat.loginUser('token');
  isReady = false;
  await chat.show();
  expect(initialize).toHaveBeenLastCalledWith({ channelKey: 'key' });
});

test('the chat counts as an open dialog until it is closed', async () => {
  let close = () => {};
  jest.mocked(openMessagingView).mockReturnValue(new Promise(resolve => (close = resolve)));
  const closed = chat.show();
  await new Promise(setImmediate);
  expect(openDialogs.areAny()).toBe(true);
  close();
  await closed;
  expect(openDialogs.areAny()).toBe(false);
});

test('cloud content and files come from the vendor, with its failures', async () => {
  giveVendorSettings();
  jest.mocked(getDocs).mockResolvedValue(Object({ docs: [{ id: 'w1', data: () => ({ title: '5G' }) }] }));
  expect(await cloudContent.collection('whatsnew_en')).toEqual([{ id: 'w1', title: '5G' }]);
  expect(getDocs).toHaveBeenCalledWith(['whatsnew_en', 'order asc']);

  jest.mocked(getDocs).mockResolvedValueOnce(Object({ docs: [], metadata: { fromCache: false } }));
  expect(await cloudContent.collection('deals_en')).toEqual([]);
  // The library answers like this until it has reached its service for the first time.
  jest.mocked(getDocs).mockResolvedValueOnce(Object({ docs: [], metadata: { fromCache: true } }));
  await expect(cloudContent.collection('deals_en')).rejects.toThrow('out of reach');

  await cloudFiles.put('profileImage/A.png', { path: 'file:///a.jpg', mime: 'image/jpeg' });
  expect(putFile).toHaveBeenCalledWith('profileImage/A.png', 'file:///a.jpg', { contentType: 'image/jpeg' });
  jest.mocked(getDownloadURL).mockImplementation(fails);
  await expect(cloudFiles.address('profileImage/A.png')).rejects.toThrow();
});

test.each([
  ['photos.example', true],
  [undefined, false],
])('with the bucket %s in the service file, photos are offered: %s', (storageBucket, areOffered) => {
  giveVendorSettings();
  jest.mocked(getStorage).mockReturnValueOnce(Object({ app: { options: { storageBucket } } }));
  expect(cloudFiles.isPresent()).toBe(areOffered);
});

test('with neither the vendor nor an address, a photo call fails', async () => {
  AppConfig.PHOTO_STORE_URL = undefined;
  await expect(cloudFiles.delete('profileImage/A.png')).rejects.toThrow('no address');
});

describe('the rating', () => {
  const options = { appleAppId: '123', googlePackageName: 'app.test', appGalleryUrl: 'https://gallery.example' };
  const google = { ...options, preferredAndroidStore: 'google' } as const;
  const appGallery = { ...options, preferredAndroidStore: 'appGallery' } as const;
  const openURL = jest.spyOn(Linking, 'openURL');

  beforeEach(() => {
    openURL.mockResolvedValue(undefined);
    jest.mocked(isAvailableAsync).mockResolvedValue(true);
    jest.mocked(requestReview).mockResolvedValue(undefined);
  });

  test('is asked for within the app', async () => {
    expect(await storeRating.prompt(google)).toBe(true);
    expect(requestReview).toHaveBeenCalledTimes(1);
    expect(openURL).not.toHaveBeenCalled();
  });

  test.each([
    ['ios', appGallery, 'https://apps.apple.com/app/id123?action=write-review'],
    ['android', google, 'https://play.google.com/store/apps/details?id=app.test'],
    ['android', appGallery, 'https://gallery.example'],
  ] as const)('opens the store on %s if the system shows no rating', async (os, given, page) => {
    const system = jest.replaceProperty(platform, 'os', os);
    jest.mocked(requestReview).mockImplementation(fails);
    expect(await storeRating.prompt(given)).toBe(true);
    expect(openURL.mock.calls).toEqual([[page]]);
    system.restore();
  });

  test('reports false when no store opens', async () => {
    jest.mocked(isAvailableAsync).mockResolvedValue(false);
    expect(await storeRating.prompt({ preferredAndroidStore: 'google' })).toBe(false);
    openURL.mockImplementation(fails);
    expect(await storeRating.prompt(google)).toBe(false);
  });
});

test.each([
  ['message', 'token'],
  ['error', 'error'],
  ['requestClose', 'cancel'],
])('the captcha answers the event "%s" with "%s" and closes', async (event, answer) => {
  const answered = captcha.show({ siteKey: 'site-key', baseUrl: 'https://platform.example/', language: 'ms' });
  render(<OverlayHost />);
  const page = screen.getByTestId('captcha');
  expect(page.props.source).toEqual({
    baseUrl: 'https://platform.example/',
    html: expect.stringMatching(/site-key.*hl=ms/s),
  });

  await act(async () => fireEvent(page, event, { nativeEvent: { data: 'token' } }));
  expect(await answered).toBe(answer);
  expect(screen.queryByTestId('captcha')).toBeNull();
});

test("the captcha's tick stays visible for a moment", () => {
  jest.useFakeTimers();
  const [, script] = /<script>(.*?)<\/script>/s.exec(captchaPage({ siteKey: 'site-key', language: 'en' })) ?? [];
  const postMessage = jest.fn();
  const draw = new Function('window', 'document', 'grecaptcha', `${script}; draw()`);
  draw(
    { ReactNativeWebView: { postMessage } },
    { body: {} },
    { render: (_: string, { callback }: { callback: (token: string) => void }) => callback('token') },
  );
  jest.advanceTimersByTime(1499);
  expect(postMessage).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(postMessage).toHaveBeenCalledWith('token');
  jest.useRealTimers();
});
