import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { answerGateway, methodRow, orderCategories, walletOf } from '../support/payments';
import { confirmDialog, mainButton, offer, openTopUps, pickCountry, priceBar, topUpOrders } from '../support/topUps';

async function chooseBooster(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await offer(page, /^5 GB/).click();
  await expect(priceBar(page)).toContainText(/RM\s?12\.72Price includes service tax/);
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

for (const [choose, chooser, amount, product, success] of [
  [chooseBooster, 'selectPaymentDuringTopUp', 1272, 'TZDATA_5GB', 'Your booster is active'],
  [choosePowerPass, 'selectPaymentDuringPowerPass', 954, 'TZDATASP12H100GB', 'Your Power Pass is active'],
  [chooseDayPass, 'selectPaymentDuringRoaming', 14_840, 'OMBREL_ROAMING_ZONED_7', 'Your roaming pass is ready'],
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

    await methodRow(page, 'bank').click();
    await answerGateway(page, 'Pay');
    await expect(page.getByText(success)).toBeVisible({ timeout: 15_000 });
    expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
    expect(await topUpOrders(control)).toEqual([['COMPLETED', product]]);
    expect(await walletOf(control, 'chen')).toBe(0);
  });
}
