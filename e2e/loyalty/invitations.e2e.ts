import type { Page } from '@playwright/test';

import {
  credentialsOf,
  expect,
  nextButton,
  openApp,
  openWelcome,
  signIn,
  skipOnboarding,
  storeSignIn,
  submitSignIn,
  test,
} from '../support';
import { activationOrders, choosePlan, payButton, takeESim, takeNumber, wheel } from '../support/activation';
import { lineShown } from '../support/dashboard';
import { resumeButton } from '../support/identity';
import { invitationLink, openInvitation } from '../support/rewards';
import { scan } from '../support/scan';

const CODE = 'AINAX1001';

const welcome = (page: Page) => page.getByRole('heading', { name: /A Friend Invited You/ });
const refusal = (page: Page) => page.getByRole('heading', { name: "This referral code isn't valid" });

/** Opens an invitation link while the app is open. */
const receiveLink = (page: Page, code: string) => page.goto(invitationLink(code));

test('the code is copied, and counts as shared only when it was', async ({ page, context, preview, baseURL }) => {
  const shares = async () =>
    (await preview.calls('analytics.logEvent')).filter(([name]) => name === 'share_friend_invitation');
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page, 'aina');
  await lineShown(page);
  await preview.dispatch({ type: 'GO_TO_INVITE_A_FRIEND' });
  await expect(page.getByText('you get 2,000 points and they get 7 GB')).toBeVisible();
  await expect(page.getByText(CODE)).toBeVisible();
  await scan(page, 'the invitation code');

  const share = page.getByRole('button', { name: 'Share' });
  const sheet = page.getByRole('dialog');
  await share.click();
  await expect(sheet).toContainText(
    `Use my code ${CODE} when you activate your SIM: ${baseURL}${invitationLink(CODE)}`,
  );
  await sheet.getByRole('button', { name: 'Cancel' }).click();
  await share.click();
  expect(await shares()).toHaveLength(0);
  await sheet.getByRole('button', { name: 'Share' }).click();
  await expect.poll(shares).toHaveLength(1);

  await page.getByRole('button', { name: 'Copy code' }).click();
  await expect(page.getByText('Code copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(CODE);
});

test('without the bonuses nothing is opened or shared, until another try brings them', async ({ page, preview }) => {
  await page.route(/productOffering/, route => route.fulfill({ status: 500 }));
  await signIn(page, 'aina');
  await preview.dispatch({ type: 'GO_TO_INVITE_A_FRIEND' });
  await expect.poll(preview.state).toMatchObject({ loadingStatus: { fetchReferralBonuses: { isLoading: false } } });
  await expect(page.getByRole('alert').first()).toBeVisible();
  expect(await preview.route()).not.toBe('inviteFriend');

  await preview.navigate('inviteFriend');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Share' })).toBeDisabled();
  await page.unroute(/productOffering/);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText(CODE)).toBeVisible();

  await page.getByRole('link', { name: /Terms & Conditions/ }).click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /\/pages\/invite\/$/);
});

test('an invitation outlasts the splash, and its code reaches the registration', async ({ page, preview }) => {
  await page.clock.install();
  await skipOnboarding(page);
  await page.goto(invitationLink(CODE));
  await expect(page.getByText('Activate your SIM and get 7 GB of free data.')).toBeVisible();
  await page.clock.runFor(4000);
  await scan(page, 'the landing');
  await expect(welcome(page)).toBeVisible();

  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('link', { name: 'Register now' }).click();
  await nextButton(page).waitFor();
  expect(await preview.state()).toMatchObject({ signUp: { bonus: { referral: { godfatherExternalId: CODE } } } });
});

test('an accepted invitation outlasts two restarts, and goes into the order', async ({ page, control }) => {
  test.slow();
  await openInvitation(page, CODE);
  await expect(welcome(page)).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await openWelcome(page);
  await page.getByRole('button', { name: 'Activate a SIM' }).click();
  await takeESim(page);
  await submitSignIn(page, credentialsOf('dina'));
  await choosePlan(page);
  await wheel(page).waitFor();

  await openApp(page);
  await resumeButton(page).click();
  await takeNumber(page);
  await expect(page.getByText(/7 GB/).filter({ visible: true })).toBeVisible();
  await expect(page.getByText('Extra data', { exact: true }).filter({ visible: true })).toHaveCount(0);
  await payButton(page).click();
  await expect.poll(async () => JSON.stringify((await activationOrders(control))[0]?.order)).toContain(CODE);
});

test('a phone whose session has ended gets a verdict too', async ({ page, control }) => {
  await storeSignIn(page, 'dina');
  await control.revokeTokens();
  await openInvitation(page, CODE);
  await expect(welcome(page)).toBeVisible();
});

test('a good code that is not for this customer says why', async ({ page }) => {
  await signIn(page, 'aina', invitationLink(CODE));
  await expect(page.getByRole('heading', { name: "You can't use your own referral code." })).toBeVisible();
  await receiveLink(page, 'CHENX1003');
  await expect(page.getByRole('heading', { name: 'Referral codes are for new customers only.' })).toBeVisible();
});

test('each link gets a verdict of its own, and none after a failed check', async ({ page, control }) => {
  await openInvitation(page, CODE);
  await expect(welcome(page)).toBeVisible();

  await control.answer({ path: '/productOrder', status: 500 });
  await receiveLink(page, 'ENDED1001');
  await expect(page.getByText("We couldn't check this invitation.")).toBeVisible();
  await expect(welcome(page).or(refusal(page))).toBeHidden();

  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(refusal(page)).toBeVisible();
  await expect(welcome(page)).toBeHidden();
});

test('a link without a code asks nothing, and opens the order of a SIM', async ({ page, preview, control }) => {
  await openInvitation(page, '');
  await expect.poll(preview.route).toBe('requiredToSignUp');
  expect(await control.requests('/productOrder')).toEqual([]);
});
