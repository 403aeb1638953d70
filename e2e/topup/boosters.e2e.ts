import type { Page } from '@playwright/test';

import { expect, followLink, holdBack, loseNext, signIn, test } from '../support';
import { allowance, buyMoreButton, lineShown, rankFirst } from '../support/dashboard';
import { walletOf } from '../support/payments';
import { scan } from '../support/scan';
import { buyBooster, confirmDialog, mainButton, offer, openTopUps, priceBar, topUpOrders } from '../support/topUps';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const addOn = (page: Page, name: RegExp) => offer(page, name).first();
const cover = (page: Page) => page.getByText('Processing your request...');

test('a pass that is chosen on a page above leaves the booster and its summary as they were', async ({ page }) => {
  await openTopUps(page, 'aina', 'topUp');
  await offer(page, /^5 GB/).click();
  await button(page, 'Confirm').click();
  await followLink(page, 'connected/powerPass');
  await offer(page, /^60 mins/).click();
  await expect(priceBar(page)).toContainText(/RM\s2$/);

  await button(page, 'Back').click();
  await expect(page.getByTestId('topUpSummary')).toHaveText(/^Data5\sGBRM12SubtotalRM12$/);
  await button(page, 'Back').click();
  await expect(offer(page, /^5 GB/)).toBeChecked();
});

test('in a low window the footer grows, and the offer that was pressed stays under the finger', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 500 });
  await openTopUps(page, 'chen', 'topUp');
  const data = offer(page, /^5 GB/);
  await data.scrollIntoViewIfNeeded();
  const place = await data.boundingBox();
  await data.click();
  await expect(priceBar(page)).toContainText('tax');
  // A list that jumps would do so within this time.
  await page.waitForTimeout(500);
  expect(await data.boundingBox()).toEqual(place);
});

test('data and texts are bought once, and then appear on the dashboard', async ({ page, control }) => {
  await signIn(page, 'aina');
  await allowance(page, 'Data').waitFor();
  await buyMoreButton(page).click();
  await offer(page, /^10\s?GB/).click();
  await offer(page, /^100 SMS/).click();
  await offer(page, /^5 GB/).click();
  await expect(offer(page, /^10\s?GB/)).not.toBeChecked();
  await expect(priceBar(page)).toContainText(/RM\s?17(?!\d)/);
  await scan(page, 'the boosters');

  await button(page, 'Confirm').click();
  await expect(button(page, 'Pay')).toBeEnabled();
  await scan(page, 'the confirmation');
  await button(page, 'Back').click();
  await expect(offer(page, /^5 GB/)).toBeChecked();

  const release = await holdBack(page, /productOrder$/);
  await button(page, 'Confirm').click();
  await button(page, 'Pay').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).dblclick();
  await expect(cover(page)).toBeVisible();
  release();

  await expect(page.getByText('Your booster is active')).toBeVisible();
  await expect(allowance(page, 'Data')).toContainText('57 / 75 GB');
  await expect(allowance(page, 'SMS')).toContainText('107 / 110 SMS');
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB', 'TZSMS_100']]);
  expect(await walletOf(control, 'aina')).toBe(850);
});

test('the promotion sheet leads to the app boosters, of which one is bought', async ({ page, control }) => {
  await signIn(page, 'fara');
  await button(page, 'Show offers').click();
  await expect(page.getByRole('tab', { name: 'Promo' })).toHaveAttribute('aria-selected', 'true');
  await addOn(page, /TikTok/).click();
  await page.getByRole('tab', { name: 'Booster', exact: true }).click();
  await expect(button(page, 'Confirm')).toBeDisabled();

  await page.getByRole('button', { name: /^Daily boosters/ }).click();
  await expect(button(page, 'Buy now')).toBeDisabled();
  await addOn(page, /TikTok/).click();
  await addOn(page, /YouTube/).click();
  await scan(page, 'the app boosters');
  await button(page, 'Buy now').click();
  await button(page, 'Pay').click();
  await confirmDialog(page);

  await expect(page.getByText('Your booster is active')).toBeVisible();
  await expect(page.getByText('YouTube 5 GB')).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZYOUTUBE5GB']]);
});

test('a line without a data plan gets no app booster, but data', async ({ page, control }) => {
  await rankFirst(control, 'imran', '0123456762');
  await openTopUps(page, 'imran', 'topUp?switchToPromo=true');
  await addOn(page, /YouTube/).click();
  await expect(page.getByRole('alert').filter({ hasText: /Oops/ })).toBeVisible();
  await expect(button(page, 'Buy now')).toBeDisabled();

  await page.getByRole('tab', { name: 'Booster', exact: true }).click();
  await buyBooster(page, /^5 GB/);
  await expect(page.getByText('Your booster is active')).toBeVisible();
});

test('only an unlimited line has hotspot data, which is bought without a snackbar', async ({
  page,
  control,
  preview,
}) => {
  await openTopUps(page, 'aina', 'booster');
  await expect(page.getByRole('radio')).toHaveText(['Data, Calls & SMS', 'Add-Ons', 'Power Pass']);
  await scan(page, 'the menu');

  await rankFirst(control, 'aina', '01123456702');
  await page.clock.install();
  await openTopUps(page, 'aina', 'booster');
  await offer(page, 'Hotspot').click();
  await expect(page.getByRole('radio')).toHaveText([/^1 GB/, /^3 GB/, /^10 GB/]);
  await buyBooster(page, /^3 GB/);

  await lineShown(page);
  await page.clock.fastForward(2500);
  expect(await preview.state()).toMatchObject({ dashboard: { snackbar: { content: null } } });
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZUPHOTSPOTDATA3GB']]);
});

for (const [alias, number, toast] of [
  ['Fails', '0123456732', /^Error Your purchase didn't go through/],
  ['Slow', '0123456733', /still|progress/i],
  ['Refused', '0123456734', "This line isn't connected to the network yet. Try again later."],
  ['Unreadable', '0123456735', /still|progress/i],
] as const) {
  test(`the order of the line "${alias}" is never shown as bought`, async ({ page, control, preview }) => {
    await rankFirst(control, 'fara', number);
    await signIn(page, 'fara');
    await button(page, 'Not now').click();
    await buyMoreButton(page).click();
    // Otherwise the list of all orders would show the end of this order at once.
    if (alias === 'Unreadable') await control.nextOrder({ state: 'IN_PROGRESS' });
    await buyBooster(page, /^5 GB/);

    await expect(page.getByText(toast)).toBeVisible({ timeout: 15_000 });
    await lineShown(page);
    await expect(cover(page)).toBeHidden();
    await expect(page.getByText('Your booster is active')).toBeHidden();
    if (alias !== 'Fails') return;

    // The dashboard's promotion waits until the customer has closed the message.
    const promotion = page.getByRole('dialog', { name: 'Something new' });
    await expect.poll(preview.state).toMatchObject({ loadingStatus: { dashboard: { isLoading: false } } });
    await expect(promotion).toBeHidden();
    await page.getByRole('alert').getByRole('button').click();
    await expect(promotion).toBeVisible();
  });
}

test('a pull brings the price list that could not be read, and a cut connection leaves no page covered', async ({
  page,
}) => {
  const priceList = /api\/v1\/productOffering/;
  await page.route(priceList, route => route.fulfill({ status: 500 }));
  await openTopUps(page, 'aina', 'topUp');
  await expect(page.getByText('Please pull to refresh')).toBeVisible();
  await expect(page.getByText('We are experiencing some issues')).toBeVisible();
  await expect(mainButton(page)).toBeDisabled();

  await page.unroute(priceList);
  // Waits until the page takes presses again, after the toast has moved it.
  await page.getByText('Please pull to refresh').hover();
  await page.mouse.down();
  await page.mouse.move(180, 750, { steps: 5 });
  await page.mouse.up();
  await offer(page, /^5 GB/).waitFor();

  await loseNext(page, { method: 'POST', path: '/productOrder' });
  await buyBooster(page, /^5 GB/);
  await expect(page.getByText(/connection/i)).toBeVisible();
  await lineShown(page);
  await expect(cover(page)).toBeHidden();
});

test('a link buys nothing', async ({ page, control }) => {
  await openTopUps(page, 'imran', 'topUpConfirmation?title=birthday&basePlanNotRequired=true');
  await expect(button(page, 'Pay')).toBeDisabled();
  expect(await control.orders()).toEqual([]);
});
