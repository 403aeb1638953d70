import { AppConfig } from '@/config';
import { preview } from '@/device/standIns/preview';
import { callsTo } from '@test/device';

import { initAppsFlyer, isAppsFlyerInitialized, logAppsFlyerEvent, setAppsFlyerUserId } from './attribution';

// Once attribution has started, it can't be stopped again. So this test has a file of its own.
test('attribution skips events until a start has succeeded', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  preview.answers['attribution.start'] = new Error('refused');
  await expect(initAppsFlyer()).rejects.toThrow('refused');
  jest.replaceProperty(AppConfig, 'APPSFLYER_DEV_KEY', undefined);
  await expect(initAppsFlyer()).rejects.toThrow('AppsFlyer credentials not configured');

  expect(isAppsFlyerInitialized()).toBe(false);
  expect(await logAppsFlyerEvent('af_login')).toEqual({ status: 'skipped', reason: 'SDK not initialized' });
  expect(callsTo('attribution.logEvent')).toEqual([]);
  expect(warn.mock.calls.flat()).toEqual([
    'Attribution is off: this build has no developer key',
    'Attribution has not started, so "af_login" is skipped',
  ]);

  await expect(setAppsFlyerUserId('')).rejects.toThrow('userId is required');
  await setAppsFlyerUserId(42);
  expect(callsTo('attribution.setUserId')).toEqual([['42']]);
});
