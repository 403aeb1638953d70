/*
 * Follows the app from its first load to the opened dashboard: the set-up of push, chat and
 * attribution, the label file and the splash. The tests prepare answers or failures before the
 * page loads, since much of this happens without a further step of the customer. What the app then
 * asked of the device is read from the calls that `preview` records.
 */
import {
  expect,
  followLink,
  holdBack,
  leaveAndReturn,
  openWelcome,
  type PreviewHandle,
  skipOnboarding,
  storeSignIn,
  tab,
  test,
} from '../support';
import { allowance } from '../support/dashboard';

const fetchConfig = { type: 'FETCH_EVENTS_CONFIG_REQUEST' };

/**
 * Each recorded call is the list of its arguments, and the first argument of `logEvent` is the
 * event's name.
 */
const timesRecorded = async (preview: PreviewHandle, event: string) =>
  (await preview.calls('analytics.logEvent')).filter(([name]) => name === event).length;

for (const [path, system] of Object.entries({ '/': 'android', '/ios': 'ios' })) {
  test(`a start on ${system} sets up push and chat, and counts launch and returns`, async ({ page, preview }) => {
    await page.goto(path);
    await expect.poll(() => timesRecorded(preview, 'launch')).toBe(1);

    const setUp = ['push.requestPermission', 'push.showInForeground', 'push.refreshToken', 'chat.initialize'];
    const names = await page.evaluate(() => window.preview?.calls?.map(call => call.name));
    // Filtering the whole record keeps its order and its repetitions. So this fails if a step is
    // missing, runs twice or comes out of turn.
    expect(names?.filter(name => setUp.includes(name))).toEqual(setUp);
    expect(await preview.calls('chat.initialize')).toEqual([[`preview-chat-${system}`]]);

    await leaveAndReturn(page);
    await leaveAndReturn(page);
    await expect.poll(() => timesRecorded(preview, 'resume')).toBe(2);
    // Two returns add two `resume` events, but must not count as further launches.
    expect(await timesRecorded(preview, 'launch')).toBe(1);
  });
}

test('attribution starts once it is switched on, and never without consent', async ({ page, control, preview }) => {
  await control.setConfig({ appsFlyerActivated: false });
  await page.goto('/');
  // The wait for the response starts before the dispatch, so that a quick answer can't be missed.
  await Promise.all([page.waitForResponse('**/apiui/v1/config'), preview.dispatch(fetchConfig)]);
  await expect.poll(() => timesRecorded(preview, 'launch')).toBe(1);
  expect(await preview.calls('attribution.start')).toEqual([]);

  await control.setConfig({ appsFlyerActivated: true });
  // The client caches an answer for a moment, so one request may not be enough.
  await expect(async () => {
    await preview.dispatch(fetchConfig);
    expect(await preview.calls('attribution.start')).not.toEqual([]);
  }).toPass();
  // Another fetch with the switch still on must not start attribution a second time.
  await preview.dispatch(fetchConfig);
  expect(await preview.calls('attribution.start')).toHaveLength(1);

  // The reload below is only meaningful once the switch has been stored. `\W+` skips whatever
  // quotes, backslashes and colon stand between the key and its value.
  await page.waitForFunction(() => /appsFlyerActivated\W+true/.test(localStorage.getItem('root') ?? ''));
  // With the config out of reach, the start after the reload has to rest on the stored switch.
  await page.route('**/apiui/v1/config', route => route.abort());
  await page.reload();
  await expect.poll(() => preview.calls('attribution.start')).toHaveLength(1);

  await preview.answer('trackingConsent.status', 'denied');
  await page.reload();
  // An empty list of starts proves nothing until the app has asked for the consent, hence this
  // wait.
  await expect.poll(() => preview.calls('trackingConsent.status')).not.toEqual([]);
  await preview.dispatch(fetchConfig);
  expect(await preview.calls('attribution.start')).toEqual([]);
});

test('the app opens although push, chat and consent all fail', async ({ page, preview }) => {
  const push = ['requestPermission', 'showInForeground', 'refreshToken', 'initialUrl'].map(name => `push.${name}`);
  for (const name of [...push, 'chat.initialize', 'trackingConsent.status']) await preview.fail(name);
  await openWelcome(page);
  await expect.poll(() => preview.calls('launchScreen.hide')).toHaveLength(1);
});

test('a label file that comes late rewords page and header, and what was typed stays', async ({ page }) => {
  const json = { emailAddress: 'Your mailbox', forgotPassword: { title: 'Locked Out?' } };
  // The file is held back before the page opens, so the field is first drawn and filled under its
  // old label.
  const release = await holdBack(page, '**/static/label/*', { json });
  await page.goto('/#login/resetPassword');
  await page.getByRole('textbox', { name: 'Email address' }).fill('aina@exam');

  release();
  await expect(page.getByRole('heading', { name: 'Locked Out?' })).toBeVisible();
  const field = page.getByRole('textbox', { name: 'Your mailbox' });
  await expect(field).toHaveValue('aina@exam');
  // A recreated field would get its value back from the store, but not its focus.
  await expect(field).toBeFocused();
});

for (const path of ['/', '/ios']) {
  test(`the dashboard is drawn behind the splash, out of reach, and opens when the splash ends (${path})`, async ({
    page,
    preview,
  }) => {
    await page.clock.install();
    // The splash stays until the test moves the clock on.
    await preview.answer('launchScreen.timeShown', -600_000);
    await skipOnboarding(page);
    await storeSignIn(page, 'aina');
    await page.goto(path);
    // A CSS locator also finds what is hidden from assistive technology, while `getByRole` leaves
    // it out. Together the two checks say that the list is drawn but can't be reached.
    await expect(page.locator('[role=listitem]', { hasText: /\d\s?GB/ }).first()).toBeAttached();
    await expect(page.getByRole('listitem')).toHaveCount(0);

    await page.keyboard.press('Tab');
    expect(await page.evaluate(() => document.activeElement?.closest('[role=main]'))).toBeFalsy();
    // `force` skips Playwright's check that nothing covers the tab. The click, the back key, the
    // return and the link all try to get past the splash.
    await page.locator('[role=tab]').last().click({ force: true });
    await page.evaluate(() => window.preview?.emit?.backKey?.());
    await leaveAndReturn(page);
    await followLink(page, 'connected/orders');
    await expect(page.getByRole('img', { name: 'starting' })).toBeVisible();
    expect(await preview.route()).not.toBe('home');

    // 700,000 ms is more than the 600,000 by which the splash was extended, so it ends here and
    // the link is followed.
    await page.clock.fastForward(700_000);
    await expect(page.getByRole('heading', { name: 'Orders' })).toBeVisible();
    // One step back leads to the dashboard, so the page from the link was opened on top of it.
    await page.goBack();
    await expect(tab(page, 'home')).toHaveAttribute('aria-selected', 'true');
    await expect(allowance(page, 'Data')).toBeVisible();
    expect(await preview.route()).toBe('home');
  });
}
