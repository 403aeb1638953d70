/*
 * Checks when `rateApp` asks for a rating, and what it remembers afterwards. Each test sets the
 * answers of the device, calls `rateApp` through `rate`, and then reads the recorded calls and the
 * stored time. The clock is faked, so the waiting takes no real time and the stored times are
 * exact.
 */
import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { openModals } from '@/device/phone/openModals';
import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { clearToken } from '@/platform';
import { callsTo } from '@test/device';

import { SETTLE_TIME } from './navigation';
import { rateApp } from './rateApp';
import { Toast, toastOutlet } from './toast';

/**
 * Three calendar months before 31 May end on 28 February, as there is no 31 February. A rating at
 * 12:01 that day is therefore too recent, and one at 11:59 is old enough. Adding three months to
 * the rating instead would give 28 May, and both would be due.
 */
const NOW = new Date('2027-05-31T12:00').getTime();
const stored = (time: string) => String(new Date(time).getTime());

/**
 * Presses the rating button unless `answers` says otherwise. Each call sets that default again, so
 * a test that calls twice must pass its own answer twice.
 */
async function rate(answers: typeof preview.answers = {}) {
  Object.assign(preview.answers, { 'dialog.show': t('AppRating.rateNow') }, answers);
  rateApp();
  await jest.runAllTimersAsync();
}

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW });
  jest.replaceProperty(AppConfig, 'showAppRatingPrompt', true);
  jest.spyOn(console, 'info').mockImplementation();
  await storage.remove('HAVE_RATED_APP');
});

afterEach(() => {
  // The next question would wait for it.
  Toast.hide();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ['yesterday', stored('2027-05-30T12:00'), false],
  ['92 days ago, a minute short of three calendar months', stored('2027-02-28T12:01'), false],
  ['two minutes before that', stored('2027-02-28T11:59'), true],
  ['at an unreadable time', '{broken', false],
  ['at something that is no time', '"spring"', false],
])('after a rating %s (%s) another is due: %s', async (_, lastRating, isDue) => {
  await storage.set('HAVE_RATED_APP', lastRating);
  await rate();
  expect(callsTo('dialog.show')).toHaveLength(isDue ? 1 : 0);
});

// The first call only drops the bad value and the second one asks, which makes one dialog in
// total.
it('forgets an unreadable time, so that the next success asks', async () => {
  await storage.set('HAVE_RATED_APP', '{broken');
  await rate();
  await rate();
  expect(callsTo('dialog.show')).toHaveLength(1);
});

it('remembers a rating, and so asks only once', async () => {
  await rate();
  await rate();
  expect(callsTo('storeRating.prompt')).toEqual([[expect.objectContaining({ preferredAndroidStore: 'google' })]]);
  // The faked clock moves only while timers run, so the time is `NOW` plus the wait before the
  // question. The second call leaves it unchanged.
  expect(await storage.get('HAVE_RATED_APP')).toBe(String(NOW + SETTLE_TIME));
  expect(callsTo('analytics.logEvent').map(([name]) => name)).toEqual(['have_rated_app']);
});

// The open notice holds the question back. Dismissing the question stores nothing, so a stored
// rating can't be what prevents a second one.
it('asks once, even after several successes', async () => {
  openModals.mark('notice', 'shown');
  await rate({ 'dialog.show': null });
  await rate({ 'dialog.show': null });
  expect(callsTo('dialog.show')).toEqual([]);
  openModals.remove('notice');
  await jest.runAllTimersAsync();
  expect(callsTo('dialog.show')).toHaveLength(1);
});

it('asks only the customer who had the success', async () => {
  openModals.mark('notice', 'shown');
  await rate();
  // The token goes while the question still waits for the notice to close.
  await clearToken();
  openModals.remove('notice');
  await jest.runAllTimersAsync();
  expect(callsTo('dialog.show')).toEqual([]);
});

// Only a prompt that succeeds may store the time and log the event; otherwise the customer would
// count as having rated.
it.each([
  ['the question is dismissed', { 'dialog.show': null }],
  ['the prompt fails', { 'storeRating.prompt': false }],
])('remembers nothing when %s', async (_, answers) => {
  await rate(answers);
  expect(await storage.get('HAVE_RATED_APP')).toBeNull();
  expect(callsTo('analytics.logEvent')).toEqual([]);
});

it('does nothing if the setting is off', async () => {
  jest.replaceProperty(AppConfig, 'showAppRatingPrompt', false);
  // Drops what the setup has recorded, so that the empty list proves that `rateApp` made no
  // recorded call at all.
  preview.calls.length = 0;
  await rate();
  expect(preview.calls).toEqual([]);
});

it('leaves the asking to the system on iOS', async () => {
  jest.replaceProperty(platform, 'os', 'ios');
  await rate();
  expect(callsTo('dialog.show')).toEqual([]);
  expect(callsTo('storeRating.prompt')).toHaveLength(1);
});

describe('on a phone with the second Android store', () => {
  it('prefers that store', async () => {
    await rate({ 'device.hasHuaweiServices': true });
    expect(callsTo('storeRating.prompt')).toMatchObject([[{ preferredAndroidStore: 'appGallery' }]]);
  });

  it('tells the customer when the build lacks its address', async () => {
    jest.replaceProperty(AppConfig, 'APP_GALLERY_URL', undefined);
    await rate({ 'device.hasHuaweiServices': true });
    expect(callsTo('storeRating.prompt')).toEqual([]);
    expect(toastOutlet.current()?.message).toBe(t('error.webError'));
  });
});
