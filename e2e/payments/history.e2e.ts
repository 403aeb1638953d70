import type { Page } from '@playwright/test';

import { expect, holdBack, signIn, tab, test } from '../support';
import { openHistory, openHub, paymentRows, receiptValue, scrollToPayment } from '../support/history';
import { scan } from '../support/scan';
import { confirmDialog, offer, openTopUps, pickCountry } from '../support/topUps';

const FAILING = { path: '/paymentRequest', status: 500 };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const noPayments = (page: Page) => shown(page, 'You haven’t made any payments yet.');
const planCard = (page: Page) => page.getByTestId('plan-details');

test('the hub of the former brand has credits and points, and every button leads on', async ({ page, preview }) => {
  await signIn(page, 'imran');
  // Empties the points, because the dashboard of the web build doesn't read them.
  await expect.poll(async () => JSON.stringify(await preview.state())).toContain('MYR_LOYALTY');
  await preview.dispatch({ type: 'SET_LOYALTY_BALANCE', payload: { loyaltyBalance: [] } });
  await tab(page, 'payments').click();
  await expect(page.getByTestId('points')).toContainText('300 Points');
  await expect(noPayments(page)).toBeVisible();
  await expect(page.getByRole('link', { name: 'Show All' })).toBeHidden();
  await scan(page, 'the hub');

  await button(page, 'Important info').click();
  await expect(page.getByRole('dialog')).toContainText('expire after 30 days');
  await button(page, 'OK').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  async function visit(name: string, route: string) {
    await button(page, name).click();
    await expect.poll(preview.route).toBe(route);
    await button(page, 'Back').click();
  }
  await visit('Top Up Credits', 'creditWalletTopup');
  await visit('Manage Payment', 'managePayments');
  await visit('Learn More', 'points');

  await button(page, 'Credits RM20.00').click();
  await expect(shown(page, /^RM 20$/)).toBeVisible();
  await scan(page, 'the wallet');
  await visit('Top Up Credits', 'creditWalletTopup');
  await page.getByRole('link', { name: /FAQs/ }).click();
  await expect.poll(preview.route).toBe('articlesList');
});

test('the hub shows the two latest payments, and the list all of them, page by page', async ({ page }) => {
  await openHub(page, 'aina');
  await expect(paymentRows(page)).toHaveText([/^Plan Booster-RM124111-/, /^Plan Booster-RM5Credits/]);
  await expect(page.getByTestId('credits').or(page.getByTestId('points'))).toHaveCount(0);
  await expect(button(page, 'Top Up Credits')).toBeHidden();

  await page.setViewportSize({ width: 390, height: 560 });
  await page.getByRole('link', { name: 'Show All' }).click();
  for (const count of [10, 20, 30, 35]) {
    await expect(paymentRows(page)).toHaveCount(count);
    await paymentRows(page).last().scrollIntoViewIfNeeded();
  }
  await expect(paymentRows(page).filter({ hasText: 'Roaming/IDD-1000 Points' })).toHaveCount(1);
  const rejected = page.getByRole('button', { name: /Unsuccessful payment/ });
  await expect(rejected).toHaveText(/^Credits Top-Up\+RM50/);
  await expect(rejected.getByText('+RM50')).toHaveCSS('text-decoration-line', 'line-through');
  await scan(page, 'the list');

  await rejected.click();
  await expect(shown(page, '+ RM50.00')).toHaveCSS('text-decoration-line', 'line-through');
  await expect(receiptValue(page, 'Status')).toHaveText('REJECTED');
});

test('a payment for a plan shows what it bought, once the catalogue is there', async ({ page, preview }) => {
  await openHistory(page, 'aina');
  await (await scrollToPayment(page, 'Monthly Plan')).click();
  await expect(shown(page, '- RM41.00')).toBeVisible();
  await expect(receiptValue(page, 'Transaction Type')).toHaveText('Monthly Plan');
  await expect(receiptValue(page, 'Payment Method')).toHaveText('CREDIT CARD');
  await preview.dispatch({ type: 'GET_ALL_OPTIONS' });
  await expect(planCard(page)).toContainText(/RM41\.00Data40 GBVoice100 minsSMS10 SMS/);
  await scan(page, 'the details');

  await button(page, 'Back').click();
  await (await scrollToPayment(page, 'Change Plan')).click();
  await expect(shown(page, '- RM25.00')).toBeVisible();
  await expect(receiptValue(page, 'Transaction Type')).toHaveText('Validity Plan');
  await expect(planCard(page)).toContainText('90 Days ValidityRM30.00');
  await expect(receiptValue(page, 'Discount')).toHaveText('-RM5');
});

test('a booster and a roaming pass that were just bought stand first', async ({ page, preview }) => {
  await openTopUps(page, 'aina', 'topUp');
  await offer(page, /^100 SMS/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Pay').click();
  await confirmDialog(page);
  // This notice comes late, and would take the focus from the search field.
  await page.getByText('Your booster is active').waitFor();
  await tab(page, 'payments').click();
  await expect(paymentRows(page).first()).toHaveText(/^Plan Booster.*seconds/);

  await preview.navigate('selectRoamingCountry');
  await pickCountry(page, 'France');
  await offer(page, /^1-Day/).click();
  await page.getByRole('button', { name: /^Buy (Pass|Again)$/ }).click();
  await confirmDialog(page);
  await tab(page, 'payments').click();
  await expect(paymentRows(page)).toHaveText([/^Roaming\/IDD/, /^Plan Booster/]);
  await paymentRows(page).first().click();
  await expect(planCard(page)).toContainText(/Roaming Zone \w1 day/);
});

test('a history that could not be read is never shown as empty, and a refresh removes no rows', async ({
  page,
  control,
  preview,
}) => {
  await signIn(page, 'aina');
  const release = await holdBack(page, '**/paymentRequest*');
  await control.answer({ ...FAILING, times: 2 });
  await tab(page, 'payments').click();
  await expect(page.getByTestId('latest-payments').getByRole('progressbar')).toBeVisible();
  release();
  await expect(page.getByTestId('latest-payments')).toContainText("We couldn't load this");

  await preview.navigate('paymentsList');
  await expect.poll(() => control.requests(FAILING.path)).toHaveLength(2);
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(noPayments(page)).toHaveCount(0);
  await button(page, 'Try again').click();
  await scrollToPayment(page, 'Premium Delivery');

  for (const fails of [true, false]) {
    if (fails) await control.answer(FAILING);
    const answered = page.waitForResponse('**/paymentRequest*');
    await button(page, 'Refresh').press('Enter');
    await answered;
    await expect(button(page, 'Refresh')).toHaveAttribute('aria-busy', 'false');
    expect(await paymentRows(page).count()).toBe(35);
  }
});

test('a link to a payment without its data shows no amount, and a way back', async ({ page }) => {
  await signIn(page, 'aina', '/#connected/paymentsDetails?data=anything');
  await expect(page.getByRole('heading', { name: 'Oops!' })).toBeVisible();
  await expect(shown(page, 'We couldn’t find that payment.')).toBeVisible();
  await expect(shown(page, /RM0|Invalid Date/)).toHaveCount(0);
  await button(page, 'Back').last().click();
  await expect(tab(page, 'home')).toBeVisible();
});
