import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { answerGateway, gateway, loseOrders, methodRow, orderCategories, walletOf } from '../support/payments';
import { scan } from '../support/scan';
import { buyBooster, openTopUps, topUpOrders } from '../support/topUps';

const ORDER = { method: 'POST', path: '/private/v1/productOrder' };

const bought = (page: Page) => page.getByText('Your booster is active');

/** Chen has no card, credits or points. */
async function openBank(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').click();
  await gateway(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
}

test('an order whose answer is lost on its way back is followed to its end, and not told as failed', async ({
  page,
  control,
}) => {
  await openTopUps(page, 'aina', 'topUp');
  await control.answer({ ...ORDER, drop: true, delivered: true });
  await buyBooster(page);
  await expect(bought(page)).toBeVisible({ timeout: 15_000 });
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
});

test('a credit that never arrives is sent once more, and pays for its purchase', async ({ page, control }) => {
  await openBank(page);
  await control.answer({ ...ORDER, drop: true });
  await answerGateway(page, 'Pay');
  await expect(bought(page)).toBeVisible({ timeout: 20_000 });
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test('what was paid at the bank when the app was closed is credited at the next start, and pays for the next try', async ({
  page,
  control,
  preview,
}) => {
  await openBank(page);
  const findOrders = await loseOrders(page);
  await answerGateway(page, 'Pay');
  await expect.poll(async () => (await preview.calls('secureStore.set')).flat()).toContain('vlmr.payments.CHENX1003');
  await page.goto('about:blank');
  await findOrders();
  await page.goto('/');

  const notice = page.getByRole('dialog', { name: 'Your payment is in your credits' });
  await expect(notice).toContainText('RM12.72', { timeout: 20_000 });
  await scan(page, 'the notice');
  await notice.getByRole('button', { name: 'OK' }).click();
  expect(await walletOf(control, 'chen')).toBe(1272);

  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await expect(bought(page)).toBeVisible({ timeout: 15_000 });
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
  expect(await walletOf(control, 'chen')).toBe(0);
});
