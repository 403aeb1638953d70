import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { answerGateway, methodRow, orderCategories, walletOf } from '../support/payments';
import { scan } from '../support/scan';
import { confirmDialog, mainButton, offer, openTopUps, pickCountry, priceBar, topUpOrders } from '../support/topUps';
import { pickVoucher, voucherRow } from '../support/vouchers';

async function chooseBooster(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await offer(page, /^5 GB/).click();
  await expect(priceBar(page)).toContainText(/RM\s?12\.72Price includes RM\s?0\.72 service tax/);
  await mainButton(page).click();
  await page.getByRole('button', { name: 'Pay', exact: true }).waitFor();
}

async function choosePowerPass(page: Page) {
  await openTopUps(page, 'chen', 'powerPass');
  await offer(page, /12 hours/).click();
}

async function chooseDayPass(page: Page) {
  await openTopUps(page, 'chen', 'selectRoamingCountry');
  await pickCountry(page, 'France');
  await offer(page, /^7-Day/).click();
}

for (const [choose, chooser, amount, product, success, event] of [
  [chooseBooster, 'selectPaymentDuringTopUp', 1272, 'TZDATA_5GB', 'Your booster is active', 'topup'],
  [choosePowerPass, 'selectPaymentDuringPowerPass', 954, 'TZDATASP12H100GB', 'Your Power Pass is active', 'powerpass'],
  [chooseDayPass, 'selectPaymentDuringRoaming', 14_840, 'OMBREL_ROAMING_ZONED_7', 'Your roaming pass is ready', 'rlh'],
] as const) {
  test(`with nothing to pay with, ${product} is paid with its tax and then bought once`, async ({
    page,
    control,
    preview,
  }) => {
    await choose(page);
    await mainButton(page).click();
    await confirmDialog(page);
    await expect.poll(preview.route).toBe(chooser);
    expect(Object(await preview.state()).selectPayment).toMatchObject({ amount });
    expect(await control.orders()).toEqual([]);
    await scan(page, 'the chooser');

    await methodRow(page, 'bank').click();
    await answerGateway(page, 'Pay');
    await expect(page.getByText(success)).toBeVisible({ timeout: 15_000 });
    expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
    expect(await topUpOrders(control)).toEqual([['COMPLETED', product]]);
    expect(await walletOf(control, 'chen')).toBe(0);
    const events = (await preview.calls('analytics.logEvent')).map(([name]) => name);
    expect(events).toContain(`${event}_purchase_success`);
  });
}

async function buyWithVoucher(page: Page) {
  await pickVoucher(page, 'HORSE2026');
  await expect(voucherRow(page)).toContainText('RM8 OFF');
  await mainButton(page).click();
  await confirmDialog(page);
}

test('a voucher that is worth more than the pass buys it without a chooser', async ({ page, control }) => {
  await openTopUps(page, 'chen', 'powerPass');
  await offer(page, /^60 mins/).click();
  await buyWithVoucher(page);
  await expect(page.getByText('Your Power Pass is activated!')).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'PVOUCHER', 'TZVOICESP1H60']]);
});

test('what a voucher leaves is what the chooser asks and the platform takes', async ({ page, control, preview }) => {
  await openTopUps(page, 'chen', 'selectIDDCountry');
  await pickCountry(page, 'Singapore');
  await offer(page, /^60 mins/).click();
  await buyWithVoucher(page);
  await methodRow(page, 'bank').click();
  expect(Object(await preview.state()).selectPayment).toMatchObject({ amount: 260 });

  await answerGateway(page, 'Pay');
  await expect(page.getByText('Your IDD pass is active')).toBeVisible({ timeout: 15_000 });
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'PVOUCHER', 'TZIDDVOICE_60A']]);
  expect(await walletOf(control, 'chen')).toBe(0);
});
