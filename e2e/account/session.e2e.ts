import type { Page } from '@playwright/test';

import {
  credentialsOf,
  expect,
  holdBack,
  leaveAndReturn,
  loseNext,
  openWelcome,
  signIn,
  signInButton,
  signInByHand,
  signInFromWelcome,
  signInLink,
  signOut,
  submitSignIn,
  tab,
  test,
  type PreviewHandle,
} from '../support';

const LOGIN = '/login/jwt';
const LOGOUT = '/private/v1/logout';
const AINAS_NUMBER = '+60 12 345 6701';

const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

const viewsOf = async (preview: PreviewHandle) =>
  (await preview.calls('analytics.logEvent')).flatMap(([name]) => /^scene_view_(.+)/.exec(String(name))?.[1] ?? []);

const storageOf = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie]));

/** Returns the whole store except the public price list, which names the same allowances as a customer's line. */
async function storedOfCustomers(preview: PreviewHandle) {
  const state = Object(await preview.state());
  return JSON.stringify({ ...state, availableOptions: null });
}

/** Ben has no name yet, and no line. */
async function expectBen(page: Page, preview: PreviewHandle) {
  await expect(shown(page, 'N/A')).toBeVisible();
  await expect.poll(preview.state).toMatchObject({ customer: { data: { email: credentialsOf('ben').email } } });
}

test('a first start leads through onboarding and sign-in to the dashboard, and a reload straight back', async ({
  page,
  preview,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Skip' }).click();
  await signInFromWelcome(page, 'aina');
  for (const text of [/Aina/, 'Mine', AINAS_NUMBER]) await expect(shown(page, text)).toBeVisible();
  expect(await viewsOf(preview)).toEqual(['splashscreen', 'onboarding', 'welcome', 'auth', 'home']);

  await page.reload();
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  await expect.poll(() => viewsOf(preview)).toEqual(['splashscreen', 'home']);
});

test('a customer without a line sees "N/A"', async ({ page, preview }) => {
  await signInByHand(page, 'ben');
  await expectBen(page, preview);
});

test('each refused sign-in says why, can be tried again, and leaves the customer signed out', async ({
  page,
  control,
}) => {
  const refusals = [
    [{ status: 401 }, "That email and password don't match. Check them and try again."],
    [{ status: 400 }, 'Unable to connect to the server. Please try again later.'],
    [{ status: 503 }, 'We are experiencing some issues. Please come back later.'],
    [{ path: '/private/v1/login', status: 503 }, 'We are experiencing some issues. Please come back later.'],
  ] as const;
  await openWelcome(page);
  await signInLink(page).click();

  for (const [answer, text] of refusals) {
    await control.answer({ path: LOGIN, ...answer });
    await submitSignIn(page, credentialsOf('aina'));
    await expect(page.getByRole('alert')).toHaveText(text);
  }
  await loseNext(page, { path: LOGIN });
  await submitSignIn(page, credentialsOf('aina'));
  await expect(page.getByRole('alert')).toHaveText('You have no connection. Please try again later.');
  expect(await control.requests(LOGIN)).toHaveLength(refusals.length);
  // A disabled button would have lost the focus.
  await expect(signInButton(page)).toBeFocused();

  await page.reload();
  await expect(signInLink(page)).toBeVisible();
});

test('empty and malformed fields show their message and send nothing', async ({ page, control }) => {
  await openWelcome(page);
  await signInLink(page).click();
  await signInButton(page).click();
  await expect(page.getByRole('alert')).toHaveCount(2);

  await submitSignIn(page, { ...credentialsOf('aina'), email: 'aina@example' });
  await expect(page.getByRole('alert')).toHaveText('Please enter a valid email');
  expect(await control.requests(LOGIN)).toEqual([]);
});

test('a sign-out ends the session on the platform and leaves nothing behind', async ({
  page,
  control,
  preview,
  request,
}) => {
  const { email } = credentialsOf('aina');
  const { externalId } = (await control.customer(email)).login;
  const login = page.waitForResponse(`**${LOGIN}`);
  await signInByHand(page, 'aina');
  const { authorization = '' } = (await login).headers();
  const token = authorization.replace('Bearer ', '');
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  expect(await storageOf(page)).toContain(token);

  await signOut(page);
  await expect.poll(() => storageOf(page)).not.toContain(token);
  await expect.poll(() => control.requests(LOGOUT)).toMatchObject([{ customer: email }]);
  expect((await request.get('/api/private/v1/login', { headers: { authorization } })).status()).toBe(401);

  const remains = [
    await page.locator('#root').innerHTML(),
    await storageOf(page),
    JSON.stringify(await preview.state()),
  ];
  expect(remains.join()).not.toMatch(new RegExp(`aina|345 ?6701|${externalId}`, 'i'));
});

test('a slow logout and late answers leave the next customer alone', async ({ page, control, preview }) => {
  const release = await holdBack(page, /\/logout$|\/networkBucket\//);
  await signInByHand(page, 'aina');
  await expect.poll(() => control.requests('/networkBucket')).not.toEqual([]);
  await signOut(page);

  const sightings: string[] = [];
  await page.exposeFunction('reportSighting', (text: string) => sightings.push(text));
  await signInLink(page).click();
  await expect(page.getByRole('tab', { includeHidden: true })).toHaveCount(0);
  await page.evaluate(() =>
    new MutationObserver(() => {
      const trace = /Aina|Mine|6701/.exec(document.body.textContent);
      if (trace) Reflect.get(window, 'reportSighting')(trace[0]);
    }).observe(document.body, { subtree: true, childList: true, characterData: true }),
  );
  await submitSignIn(page, credentialsOf('ben'));
  await expectBen(page, preview);
  const lateAnswers = Promise.all([page.waitForResponse(/\/logout$/), page.waitForResponse(/\/networkBucket\//)]);
  release();

  await lateAnswers;
  expect(await preview.calls('chat.logoutUser')).toHaveLength(1);
  expect(await storedOfCustomers(preview)).not.toMatch(/Aina|0123456701|DATA_CREDIT/);
  expect(sightings).toEqual([]);
  await page.reload();
  await expectBen(page, preview);
});

test('a customer stays signed out after a restart, even if the logout request hangs', async ({ page }) => {
  await holdBack(page, /\/logout$/);
  await signIn(page, 'aina');
  await signOut(page);
  await page.reload();
  await expect(signInLink(page)).toBeVisible();
});

test('a sign-out without a network reaches the platform later, and the next customer stays signed in', async ({
  page,
  control,
  preview,
}) => {
  const { email } = credentialsOf('aina');
  const namedPhone = async () => (await control.customer(email)).login.customerPreference.deviceId;
  await page.clock.install();
  await signInByHand(page, 'aina');
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  expect(await namedPhone()).toBe('android-preview-installation');

  await page.context().setOffline(true);
  await signOut(page);
  await page.context().setOffline(false);
  await signInFromWelcome(page, 'ben');
  await page.clock.fastForward(15_000);

  await expect.poll(() => control.requests(LOGOUT)).toMatchObject([{ customer: email, status: 200 }]);
  expect(await namedPhone()).toBe('');
  await expect.poll(() => storageOf(page)).not.toContain('endedSessions');
  await page.reload();
  await expectBen(page, preview);
});

test('a customer who signs in while another is signed in finds nothing of hers', async ({ page, control, preview }) => {
  await signIn(page, 'aina');
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  await page.goto('/#login');
  await submitSignIn(page, { ...credentialsOf('ben'), password: 'A wrong one' });
  await expect(shown(page, /don't match/)).toBeVisible();

  await control.answer({ path: '/private/v1/product', status: 503, times: 0 });
  await submitSignIn(page, credentialsOf('ben'));
  await expect(page.getByTestId('status-card')).toContainText('Something Went Wrong');
  expect(await storedOfCustomers(preview)).not.toMatch(/Aina|0123456701|DATA_CREDIT/);
  expect(await control.requests(LOGOUT)).toMatchObject([{ customer: credentialsOf('aina').email }]);
});

test('revoked tokens lead to the welcome screen once, and a new sign-in holds', async ({ page, control, preview }) => {
  await signInByHand(page, 'aina');
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  await expect.poll(preview.state).toMatchObject({ loadingStatus: { dashboard: { isLoading: false } } });
  await control.revokeTokens();
  // For a moment after a load, the client answers every read from its cache.
  await expect(async () => {
    await page.getByRole('button', { name: 'Refresh' }).press('Enter');
    await expect(signInLink(page)).toBeVisible({ timeout: 3000 });
  }).toPass();
  await expect(page.getByRole('alert')).toHaveText("You've been signed out. Sign in again.");

  await signInFromWelcome(page, 'aina');
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
  expect(await control.requests(LOGOUT)).toHaveLength(1);
  expect(await viewsOf(preview)).toEqual(['splashscreen', 'welcome', 'auth', 'home', 'welcome', 'auth', 'home']);
  await page.reload();
  await expect(shown(page, AINAS_NUMBER)).toBeVisible();
});

for (const path of ['/', '/ios']) {
  test(`a link into the account arrives after the sign-in, and an unknown one changes nothing (${path})`, async ({
    page,
    control,
    preview,
  }) => {
    await signInByHand(page, 'aina', `${path}#connected/profile`);
    await expect(tab(page, 'account')).toHaveAttribute('aria-selected', 'true');

    const pings = (await control.requests('/ping')).length;
    await page.evaluate(() => void (location.hash = 'nowhere/at/all'));
    await expect.poll(async () => (await control.requests('/ping'))[pings]?.status).toBeTruthy();
    await page.evaluate(() => void (location.hash = 'connected/settings'));
    await page.getByRole('button', { name: 'Back' }).click();
    await expect
      .poll(async () => (await viewsOf(preview)).slice(-4))
      .toEqual(['home', 'profile', 'settings', 'profile']);
  });
}

test('a half-filled form outlasts the start-up and a visit to another app', async ({ page, control }) => {
  await page.goto('/#login');
  const email = page.getByRole('textbox', { name: 'Email address' });
  await email.fill('aina@');
  await expect.poll(() => control.requests('/apiui/v1/config')).toHaveLength(1);

  await leaveAndReturn(page);
  await expect.poll(async () => (await control.requests('/ping'))[2]?.status).toBeTruthy();
  await email.pressSequentially('example.com', { delay: 30 });
  await expect(email).toHaveValue('aina@example.com');
});
