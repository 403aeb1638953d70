import type { Page } from '@playwright/test';

import { expect, followLink, leaveAndReturn, openApp, signInFromWelcome, tab, test } from '../support';
import { backHomeButton } from '../support/lines';
import { answerGateway, gateway, loseOrders, methodRow, orderCategories, walletOf } from '../support/payments';
import { buyBooster, offer, openTopUps, topUpOrders } from '../support/topUps';

async function goToTheBank(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').click();
  await gateway(page).getByText('RM 12.72').waitFor();
}

/** Follows a link on the bank's page. Every link begins with a version check, so this waits for its answer. */
async function followLinkAtTheBank(page: Page, path: string) {
  await goToTheBank(page);
  await Promise.all([page.waitForResponse(/\/ping/), followLink(page, path)]);
}

for (const [path, route] of [
  ['connected/powerPass', 'powerPass'],
  ['portaOut/accepted', 'accepted'],
] as const) {
  test(`the link ${path} opens once the booster that is being paid for is bought`, async ({
    page,
    control,
    preview,
  }) => {
    await followLinkAtTheBank(page, path);
    await answerGateway(page, 'Pay');
    await expect(page.getByText('Your booster is active')).toBeVisible();
    expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
    expect(await walletOf(control, 'chen')).toBe(0);
    await expect.poll(preview.route).toBe(route);
  });
}

for (const [answer, notice, wayOn] of [
  ['Pay, not confirmed yet', 'paymentPending', 'Back to Home'],
  ['Fail', 'paymentFailed', 'Back to Payment'],
] as const) {
  test(`a link waits until the customer has read the page ${notice}`, async ({ page, preview }) => {
    await page.clock.install();
    await followLinkAtTheBank(page, 'connected/powerPass');
    await answerGateway(page, answer);
    await expect.poll(preview.route).toBe(notice);
    await page.clock.runFor(5000);
    expect(await preview.route()).toBe(notice);

    await page.getByRole('button', { name: wayOn }).click();
    await expect(offer(page, /12 hours/)).toBeVisible();
  });
}

test('the app demands an update only after it has shown that the booster is bought', async ({ page, control }) => {
  await goToTheBank(page);
  await control.setMinimumVersion('99');
  await Promise.all([page.waitForResponse(/\/ping/), leaveAndReturn(page)]);
  await answerGateway(page, 'Pay');
  await expect(page.getByText('Your booster is active')).toBeVisible();
  await expect(tab(page, 'home')).toBeVisible();

  await leaveAndReturn(page);
  await expect(page.getByRole('dialog', { name: 'Please update the app' })).toBeVisible();
});

test('the end of a session during a bank payment is shown after the end of the payment', async ({
  page,
  control,
  preview,
}) => {
  await goToTheBank(page);
  await control.revokeTokens();
  await preview.dispatch({ type: 'FETCH_CUSTOMER_WALLET' });
  await answerGateway(page, 'Pay');
  await expect.poll(preview.route).toBe('paymentPending');
  await backHomeButton(page).click();
  await expect(page.getByRole('alert')).toContainText("You've been signed out");

  await signInFromWelcome(page, 'chen');
  await expect(page.getByRole('dialog')).toContainText(/RM\s?12\.72/);
  expect(await walletOf(control, 'chen')).toBeGreaterThan(0);
});

test('a link opens at once while an earlier payment is still being credited', async ({ page, control }) => {
  await goToTheBank(page);
  const find = await loseOrders(page);
  await answerGateway(page, 'Pay');
  await backHomeButton(page).waitFor();
  await find();
  await control.nextOrder({ category: 'ACT', after: 8000 });

  await openApp(page, '/#connected/inviteFriend');
  await expect.poll(() => orderCategories(control)).toEqual(['ACT']);
  await expect(page.getByRole('heading', { name: /Invite/ }).first()).toBeVisible({ timeout: 4000 });
});
