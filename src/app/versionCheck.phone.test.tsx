/*
 * Runs the version check against the phone's alerts, from an outdated app's ping to the press that
 * opens the store. Two checks and an unrelated dialog overlap, so the test shows that the update
 * is asked for once and that the other dialog waits its turn.
 */
import { Linking } from 'react-native';

import { alerts } from '@test/phone/alerts';

import { app } from '@/device/phone/app';
import { PRESS_DELAY } from '@/device/PressGuard';
import { t } from '@/i18n';
import { tellInDialog } from '@/services/tellInDialog';

import { checkAppVersion } from './versionCheck';

// Runs twice, as iOS and as Android: see jest.config.js.

const titles = { update: t('AppVersionCheck.title'), other: 'Paid' };

afterEach(() => jest.useRealTimers());

test('an old app asks for its update once, with no other alert beside it, and a press opens the store', async () => {
  jest.useFakeTimers();
  jest.spyOn(app, 'version').mockReturnValue('1.0.0');
  jest.spyOn(app, 'storePage').mockReturnValue('https://store.example');
  const headers = { 'mobile-app-min-version': '2' };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(null, { headers }));
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const settle = () => jest.advanceTimersByTimeAsync(PRESS_DELAY);

  // The check rejects for an outdated app even though it shows the dialog, so the rejection is
  // swallowed here.
  const check = () => checkAppVersion().catch(() => {});
  void check();
  // Half the delay puts the second check in the time when the first one's dialog is already open.
  await jest.advanceTimersByTimeAsync(PRESS_DELAY / 2);
  // Each link checks the version too.
  void check();
  void tellInDialog({ title: titles.other, text: '' });
  await settle();
  expect(alerts.titles()).toEqual([titles.update]);
  expect(open).not.toHaveBeenCalled();

  alerts.press(t('AppVersionCheck.button'));
  await settle();
  expect(open).toHaveBeenCalledTimes(1);
  // The other dialog was asked for earlier, but appears only once the update's alert has closed.
  expect(alerts.titles()).toEqual([titles.other]);
});
