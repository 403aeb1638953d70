import type { Page } from '@playwright/test';

import { expect, holdBack, letTimePass, signIn, signInByHand, test } from '../support';
import { allowance, lineButton, lineShown, scrollDashboard } from '../support/dashboard';

async function dragDown(page: Page) {
  await page.mouse.move(200, 130);
  await page.mouse.down();
  await page.mouse.move(200, 300, { steps: 5 });
  await page.mouse.up();
}

async function swipeDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 200, y: 130 }] });
  for (const y of [160, 220, 300]) {
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 200, y }] });
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test.use({ hasTouch: true });

test('while the lines load, the header claims nothing, and it stays in place when they come', async ({ page }) => {
  const release = await holdBack(page, /private\/v1\/product$/);
  await signIn(page, 'aina');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(lineButton(page)).not.toContainText('N/A');
  const { y, height } = (await lineButton(page).boundingBox()) ?? {};
  release();

  await expect(lineButton(page)).toContainText('+60 12 345 6701');
  expect(await lineButton(page).boundingBox()).toMatchObject({ y, height });
});

test("in the customer's birth month the taller header stands from the start", async ({ page, control }) => {
  await control.answer({ path: 'customer/connected', delay: 1000, times: 2 });
  await signInByHand(page, 'imran');
  const { y } = (await lineButton(page).boundingBox()) ?? {};

  await lineShown(page);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Happy Birthday');
  expect(await lineButton(page).boundingBox()).toMatchObject({ y });
});

test('a pull by mouse or by finger loads again, keeps the line on screen and is no press on it', async ({ page }) => {
  await signIn(page, 'aina');
  await allowance(page, 'Data').waitFor();
  const refresh = page.getByRole('button', { name: 'Refresh' });

  for (const pull of [dragDown, swipeDown]) {
    // The client caches deliveries for half a second, which is shorter than any other read.
    await letTimePass(page, 1);
    const release = await holdBack(page, /resourceDelivery$/);
    await pull(page);
    await expect(refresh).toHaveAttribute('aria-busy', 'true');
    await expect(lineButton(page)).toContainText('+60 12 345 6701');
    release();
    await expect(refresh).not.toHaveAttribute('aria-busy', 'true');
  }
});

test('the fixed header stands while the line is scrolled away, and leads on like the tall one', async ({ page }) => {
  await signIn(page, 'emir');
  await lineShown(page);
  await scrollDashboard(page, 40);
  await expect(lineButton(page)).toHaveCount(1);

  await scrollDashboard(page, 400);
  await expect(lineButton(page)).toHaveCount(2);
  await expect(lineButton(page).first()).toBeInViewport();
  await expect(lineButton(page).first()).toHaveAccessibleName('Line 1, +60 12 345 6721, Manage Lines');

  await scrollDashboard(page, 0);
  await expect(lineButton(page)).toHaveCount(1);

  await scrollDashboard(page, 400);
  await expect(lineButton(page)).toHaveCount(2);
  await page.getByRole('button', { name: 'Notifications' }).first().click();
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
});
