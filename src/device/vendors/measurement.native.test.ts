import * as vendorAnalytics from '@react-native-firebase/analytics';
import * as vendorCrashes from '@react-native-firebase/crashlytics';
import * as vendorConsent from 'expo-tracking-transparency';
import appsFlyer from 'react-native-appsflyer';
import branch, { BranchEvent } from 'react-native-branch';
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import { fails, giveVendorSettings, rejects } from '@test/vendors';

import { platform } from '@/config/platform';

import { trackingConsent } from '../phone/trackingConsent.native';
import { analytics } from './analytics.native';
import { appEvents } from './appEvents.native';
import { attribution } from './attribution.native';
import { crashReports } from './crashReports.native';
import { deepLinks } from './deepLinks.native';

const mockConsentAnswer = jest.fn();
const mockSendEvent = jest.fn();
const mockSubscribe = jest.fn();
const mockDeviceId = jest.fn();

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'service',
  logEvent: jest.fn(),
  setAnalyticsCollectionEnabled: jest.fn(),
}));
jest.mock('@react-native-firebase/crashlytics', () => ({ getCrashlytics: () => 'service', recordError: jest.fn() }));
jest.mock('react-native-fbsdk-next', () => ({
  AppEventsLogger: { logEvent: jest.fn() },
  Settings: { initializeSDK: jest.fn() },
}));
jest.mock('react-native-appsflyer', () => ({
  logEvent: jest.fn(),
  getAppsFlyerUID: (callback: unknown) => mockDeviceId(callback),
}));
jest.mock('react-native-branch', () => ({
  __esModule: true,
  default: { subscribe: (listener: unknown) => mockSubscribe(listener), logout: jest.fn() },
  BranchEvent: jest.fn(),
}));
jest.mock('expo-tracking-transparency', () => ({
  isAvailable: () => true,
  getTrackingPermissionsAsync: () => mockConsentAnswer(),
  requestTrackingPermissionsAsync: jest.fn(),
}));

afterEach(() => {
  jest.restoreAllMocks();
  jest.resetAllMocks();
});

describe.each([
  {
    module: 'analytics',
    call: () => analytics.logEvent('top_up', { amount: 5 }),
    vendor: vendorAnalytics.logEvent,
    args: ['service', 'top_up', { amount: 5 }],
  },
  {
    module: 'consent to analytics',
    call: () => analytics.allow(true),
    vendor: vendorAnalytics.setAnalyticsCollectionEnabled,
    args: ['service', true],
  },
  {
    module: 'crash reports',
    call: () => crashReports.recordError(-1, 'Unknown'),
    vendor: vendorCrashes.recordError,
    args: ['service', new Error('Unknown'), '-1'],
  },
  { module: 'app events', call: () => appEvents.log('top_up'), vendor: AppEventsLogger.logEvent, args: ['top_up'] },
  { module: 'start of app events', call: appEvents.start, vendor: Settings.initializeSDK, args: [] },
  { module: 'deep links', call: deepLinks.logout, vendor: branch.logout, args: [] },
])('$module', ({ call, vendor, args }) => {
  const fake: jest.Mock = Object(vendor);

  test('is silent without its settings', () => {
    call();
    expect(fake).not.toHaveBeenCalled();
  });

  test.each([fails, rejects])('calls the vendor and ignores its failure (%#)', async failure => {
    giveVendorSettings();
    fake.mockImplementation(failure);
    call();
    await new Promise(resolve => setTimeout(resolve));
    expect(fake.mock.calls).toEqual([args]);
  });
});

test('the app-events service is started before it gets an event', () => {
  giveVendorSettings();
  const calls: string[] = [];
  jest.mocked(Settings.initializeSDK).mockImplementation(() => void calls.push('start'));
  jest.mocked(AppEventsLogger.logEvent).mockImplementation(name => void calls.push(name));
  appEvents.log('top_up');
  expect(calls).toEqual(['start', 'top_up']);
});

test('the deep-link service gets its data as texts, and passes its links to the app', () => {
  giveVendorSettings();
  jest.mocked(BranchEvent).mockImplementation(() => Object({ logEvent: mockSendEvent }));
  deepLinks.logEvent('sim_ordered', { amount: 15, isFirst: false, code: undefined });
  expect(BranchEvent).toHaveBeenCalledWith('sim_ordered', undefined, {
    customData: { amount: '15', isFirst: 'false' },
  });
  expect(mockSendEvent).toHaveBeenCalled();

  const handler = jest.fn();
  mockSubscribe.mockImplementation(listener => listener({ params: { $canonical_url: 'welcome' }, uri: 'zorbik://x' }));
  deepLinks.subscribe(handler);
  expect(handler).toHaveBeenCalledWith(null, { $canonical_url: 'welcome' }, 'zorbik://x');
});

test('failures of attribution reach the caller', async () => {
  jest.mocked(appsFlyer.logEvent).mockImplementation(fails);
  await expect(attribution.logEvent('af_login', { af_success: true })).rejects.toThrow();
  expect(appsFlyer.logEvent).toHaveBeenCalledWith('af_login', { af_success: true });

  mockDeviceId.mockImplementationOnce(answer => answer(null, 'id'));
  mockDeviceId.mockImplementationOnce(answer => answer(new Error('no id')));
  expect(await attribution.deviceId()).toBe('id');
  await expect(attribution.deviceId()).rejects.toThrow('no id');
});

test.each([
  ['ios', 'undetermined', 'not-determined'],
  ['ios', 'granted', 'authorized'],
  ['ios', 'denied', 'denied'],
  ['android', 'granted', 'unavailable'],
] as const)('consent on %s: "%s" means "%s"', async (os, status, meaning) => {
  jest.replaceProperty(platform, 'os', os);
  mockConsentAnswer.mockResolvedValue({ status });
  expect(await trackingConsent.status()).toBe(meaning);
});

test('a prompt that fails counts as a refusal', async () => {
  jest.replaceProperty(platform, 'os', 'ios');
  jest.mocked(vendorConsent.requestTrackingPermissionsAsync).mockImplementation(fails);
  expect(await trackingConsent.prompt()).toBe('denied');
  expect(vendorConsent.requestTrackingPermissionsAsync).toHaveBeenCalled();
});
