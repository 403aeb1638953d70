import type { Page } from '@playwright/test';

import { expect, loseNext, signInFromWelcome, test } from '../support';
import { answerGateway, gateway, loseOrders, methodRow, orderCategories, walletOf } from '../support/payments';
import { scan } from '../support/scan';
import { buyBooster, offer, openTopUps, topUpOrders } from '../support/topUps';

const ORDER = { method: 'POST', path: '/private/v1/productOrder' };

const bought = (page: Page) => page.getByText('Your booster is active');

/** Opens the bank's page for a booster as Chen, who has no card, credits or points. */
async function openBank(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').click();
  await gateway(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
}

test('an order whose answer is lost on its way back is followed to its end, and not shown as failed', async ({
  page,
  control,
}) => {
  await openTopUps(page, 'aina', 'topUp');
  await loseNext(page, { ...ORDER, delivered: true });
  await buyBooster(page);
  await expect(bought(page)).toBeVisible({ timeout: 15_000 });
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
});

test('an order that the browser silently sends again after a cut connection is carried out and paid once', async ({
  page,
  control,
}) => {
  const payments = async () => (await control.customer('aina@example.com')).paymentRequest.length;
  const paidBefore = await payments();
  await openTopUps(page, 'aina', 'topUp');
  await control.answer({ ...ORDER, drop: true, delivered: true });
  await buyBooster(page);
  await expect(bought(page)).toBeVisible({ timeout: 15_000 });
  const sent = (await control.requests(ORDER.path)).filter(({ method }) => method === 'POST');
  expect(sent.map(({ status }) => status)).toEqual([null, 200]);
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
  expect((await payments()) - paidBefore).toBe(1);
});

test('a credit that never arrives is sent once more, and pays for its purchase', async ({ page, control }) => {
  await openBank(page);
  await loseNext(page, ORDER);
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
  // The app stores the payment's record before it opens the bank's page, and again with the result.
  const changes = async () => (await preview.calls('secureStore.set')).filter(([key]) => /payments/.test(String(key)));
  await expect.poll(changes).toHaveLength(2);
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

test('the notice of a late payment waits until an open question is answered', async ({ page, control, preview }) => {
  await page.clock.install();
  await openBank(page);
  await answerGateway(page, 'Pay, not confirmed yet');
  await page.getByRole('button', { name: 'Back to Home' }).click();
  await preview.navigate('topUp');
  await offer(page, /^5 GB/).click();
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  const question = page.getByRole('dialog', { name: 'Confirm Booster' });
  await question.waitFor();

  const [credit] = await control.orders();
  await control.endOrder(credit?.uuid ?? '', 'COMPLETED');
  const isTold = page.waitForResponse(/productOrder/);
  await page.clock.runFor(20_000);
  await isTold;
  await page.clock.runFor(5000);
  const notice = page.getByRole('dialog', { name: 'Your payment is in your credits' });
  await expect(notice).toBeHidden();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(notice).toBeVisible({ timeout: 20_000 });
});

test('a customer who pays after her session has ended finds the payment at the next sign-in', async ({
  page,
  control,
  preview,
}) => {
  await openBank(page);
  await control.revokeTokens('chen@example.com');
  const refused = page.waitForResponse(response => response.status() === 401);
  await preview.dispatch({ type: 'CHECK_LOYALTY_BALANCE' });
  await refused;
  await answerGateway(page, 'Pay');

  // The app shows what happened to the payment before it ends the session.
  await page.getByRole('button', { name: 'Back to Home' }).click();
  await signInFromWelcome(page, 'chen');
  const notice = page.getByRole('dialog', { name: 'Your payment is in your credits' });
  await expect(notice).toContainText('RM12.72', { timeout: 20_000 });
  expect(await orderCategories(control)).toEqual(['ACT']);
  expect(await walletOf(control, 'chen')).toBe(1272);
});

test("a payment that the platform doesn't believe leads to help, and not to the bank again", async ({
  page,
  control,
  preview,
}) => {
  const lost = "Your payment hasn't arrived";
  await openBank(page);
  await control.nextOrder({ category: 'ACT', codes: ['BAD_DIRECT_BANKING_SECURITY_KEY'], times: 2 });
  await answerGateway(page, 'Pay');
  await expect(page.getByRole('heading', { name: lost })).toBeVisible();
  await expect(page.getByText(/RM12\.72.*Contact us/)).toBeVisible();
  await scan(page, 'the lost payment');
  await page.getByRole('button', { name: 'Back to Home' }).click();

  await preview.navigate('topUp');
  await buyBooster(page);
  await page.getByRole('dialog', { name: lost }).getByRole('button', { name: 'Wait' }).click();
  await expect(methodRow(page, 'bank')).toBeHidden();

  // The platform works again by now.
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await expect(bought(page)).toBeVisible({ timeout: 20_000 });
  expect(await preview.calls('paymentGateway.pay')).toHaveLength(1);
});
