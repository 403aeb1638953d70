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

const ORDERS = /\/productOrder(\?|$)/;

const pressBack = (page: Page) => page.evaluate(() => window.preview?.emit?.backKey?.());

/** Long enough for a page that opens by itself. */
const settle = (page: Page) => page.waitForTimeout(1000);

test('a tapped message opens its page over that of an earlier link', async ({ page }) => {
  await signIn(page, 'aina', '/#portaOut/accepted');
  await followLink(page, 'connected/rewards');
  await expect(page.getByRole('heading', { name: 'Rewards', level: 1 })).toBeVisible();
  await pressBack(page);
  await expect(tab(page, 'home')).toHaveAttribute('aria-selected', 'true');
});

test('whoever has gone back is not led to the form of a document that was read late', async ({ page, preview }) => {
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

test('whoever has gone back from a registration is not led to the page for its code', async ({ page, preview }) => {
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
