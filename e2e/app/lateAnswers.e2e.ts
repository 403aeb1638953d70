import type { Page } from '@playwright/test';

import {
  expect,
  followLink,
  holdBack,
  openRegistration,
  signIn,
  signInLink,
  submitRegistration,
  tab,
  test,
} from '../support';
import { wheel } from '../support/activation';
import { reachCheck, scanButton, scanDocument, startCheckButton } from '../support/identity';
import { askToSuspend, backHomeButton, confirmButton, openLines } from '../support/lines';
import { openWalletForm, topUpWallet } from '../support/payments';
import { buyBooster, openTopUps } from '../support/topUps';

const ORDERS = /\/productOrder(\?|$)/;

const pressBack = (page: Page) => page.evaluate(() => window.preview?.emit?.backKey?.());

/** Waits long enough for a page that would open by itself. */
const settle = (page: Page) => page.waitForTimeout(1000);

test('a tapped message opens its page over that of an earlier link', async ({ page }) => {
  await signIn(page, 'aina', '/#portaOut/accepted');
  await followLink(page, 'connected/rewards');
  await expect(page.getByRole('heading', { name: 'Rewards', level: 1 })).toBeVisible();
  await pressBack(page);
  await expect(tab(page, 'home')).toHaveAttribute('aria-selected', 'true');
});

test('a customer who has gone back is not led to the form when her document is read late', async ({
  page,
  preview,
}) => {
  await reachCheck(page);
  await startCheckButton(page).click();
  await scanButton(page).waitFor();
  const release = await holdBack(page, ORDERS);
  const isSent = page.waitForRequest(ORDERS);
  await scanDocument(page);
  await isSent;
  await pressBack(page);
  await wheel(page).waitFor();

  const answered = page.waitForResponse(ORDERS);
  release();
  await answered;
  await settle(page);
  expect(await preview.route()).toBe('chooseNumberDuringActivate');
});

test('a customer who has gone back from a registration is not led to the page for its code', async ({
  page,
  preview,
}) => {
  await openRegistration(page);
  const release = await holdBack(page, ORDERS);
  const isSent = page.waitForRequest(ORDERS);
  await submitRegistration(page);
  await isSent;
  await pressBack(page);
  await signInLink(page).waitFor();

  const answered = page.waitForResponse(ORDERS);
  release();
  await answered;
  await settle(page);
  expect(await preview.route()).toBe('welcome');
});

const SENT = /private\/v1\/productOrder$/;

for (const [state, told] of [
  ['COMPLETED', 'Your credits have been topped up'],
  ['FAILED', "Top-up didn't go through"],
] as const) {
  test(`a customer who has left the form of a top-up reads its end ${state} on the page where she is`, async ({
    page,
    control,
    preview,
  }) => {
    await openWalletForm(page, 'imran');
    await control.nextOrder({ state });
    const release = await holdBack(page, SENT);
    await Promise.all([page.waitForRequest(SENT), topUpWallet(page, 20)]);
    await pressBack(page);
    await expect(tab(page, 'home')).toBeVisible();

    release();
    await expect(page.getByRole('alert')).toContainText(told);
    expect(await preview.route()).toBe('home');
  });
}

test('a purchase that ends while another page is in front is told there', async ({ page, preview }) => {
  await openTopUps(page, 'aina', 'topUp');
  const release = await holdBack(page, SENT);
  await Promise.all([page.waitForRequest(SENT), buyBooster(page)]);
  await preview.navigate('connected', { screen: 'rewards' });
  await expect.poll(preview.route).toBe('rewards');

  release();
  await expect(page.getByRole('alert')).toContainText('Your booster is active');
  expect(await preview.route()).toBe('rewards');
});

test('a link waits until the end of a suspension has been read', async ({ page, preview }) => {
  await openLines(page, 'aina');
  await askToSuspend(page, 'Mine');
  const release = await holdBack(page, SENT);
  await Promise.all([page.waitForRequest(SENT), confirmButton(page).click()]);
  await Promise.all([page.waitForResponse(/\/ping/), followLink(page, 'connected/rewards')]);
  release();
  await backHomeButton(page).waitFor();
  await settle(page);
  expect(await preview.route()).toBe('suspendSuccess');

  await backHomeButton(page).click();
  await expect.poll(preview.route).toBe('rewards');
});
