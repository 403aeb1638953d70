import { BatchPush } from '@batch.com/react-native-plugin';
import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';
import { requestNotifications } from 'react-native-permissions';

import { giveVendorSettings } from '@test/vendors';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { fetchZendeskUrl } from '@/services/chat';

import { startUp } from './startUp';

// Runs twice, as iOS and as Android: see jest.config.js.

jest.mock('expo-tracking-transparency', () => ({
  isAvailable: () => true,
  getTrackingPermissionsAsync: jest.fn(),
  requestTrackingPermissionsAsync: jest.fn(),
}));

const settled = () => new Promise(resolve => setTimeout(resolve, 50));

test('an iPhone asks about tracking once notifications are answered and the app is active again', async () => {
  giveVendorSettings();
  // Hides the message that the label files can't be read here.
  jest.spyOn(console, 'info').mockImplementation();
  const asked: string[] = [];
  let answer = () => {};
  jest.mocked(requestNotifications).mockImplementation(() => {
    asked.push('notifications');
    return new Promise(resolve => (answer = () => resolve({ status: 'granted', settings: {} })));
  });
  jest.mocked(BatchPush.requestNotificationAuthorization).mockImplementation(() => void asked.push('push service'));
  jest.mocked(getTrackingPermissionsAsync).mockResolvedValue(Object({ status: 'undetermined' }));
  jest.mocked(requestTrackingPermissionsAsync).mockImplementation(async () => Object(asked.push('tracking')));
  const isIPhone = platform.os === 'ios';

  AppState.currentState = 'active';
  startUp(Object({}));
  await settled();
  expect(asked).toEqual(isIPhone ? ['notifications'] : ['push service']);

  // iOS keeps the app inactive until its question has gone from the screen.
  AppState.currentState = 'inactive';
  answer();
  await settled();
  expect(asked).toEqual(isIPhone ? ['notifications', 'push service'] : ['push service']);

  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell('active'));
  await settled();
  expect(asked).toEqual(isIPhone ? ['notifications', 'push service', 'tracking'] : ['push service']);
});

test('the next start signs out of the help centre, if the last customer could not', async () => {
  AppConfig.ZENDESK_LOGOUT_URL = 'https://desk.example/logout';
  const answer = async () => new Response('{"redirectUrl":"https://desk.example/in"}');
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  await fetchZendeskUrl('Bearer abc');
  startUp(Object({}));
  await settled();
  expect(fetched).toHaveBeenCalledWith(
    'https://desk.example/logout',
    expect.objectContaining({ credentials: 'include' }),
  );
});
