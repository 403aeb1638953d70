import type { Page } from '@playwright/test';

import { expect, holdBack, nextButton, signIn, test } from '../support';
import { holdSample, openScan, payButton } from '../support/activation';
import { lineShown } from '../support/dashboard';
import { passCheck } from '../support/identity';
import { confirmButton, dialog, lineRow, openOrders, orderRows, pull } from '../support/lines';
import {
  mapHasAddress,
  orderButton,
  orderReplacementButton,
  orderSuccess,
  takeDelivery,
  takeMapAddress,
} from '../support/ordering';
import { scan } from '../support/scan';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const action = (page: Page) => page.getByRole('button', { name: /^(Activate|Track)/ });

const TRACK = 'Track delivery progress';
const NEW_CARD = '896000000000500001';

test('deliveries stand newest first, each with its status, timeline and button', async ({ page, preview }) => {
  const deliveries: [status: string, steps: number, current: RegExp, buttons: string[]][] = [
    ['Delivered', 4, /has been delivered/, ['Activate SIM Now']],
    ['In transit', 3, /is in transit/, [TRACK]],
    ['Waiting for pick-up', 2, /will be picked up/, []],
    ['Cancelled', 2, /order is cancelled/, [TRACK]],
    ['Expired', 2, /rider shortages/, [TRACK]],
  ];
  await preview.answer('clipboard.copy', true);
  await openOrders(page, 'fara');
  await expect(orderRows(page)).toContainText(deliveries.map(([status]) => status));
  await expect(orderRows(page).first()).toContainText(/Ordered on \d\d\/\d\d\/\d{4} \d\d:\d\d [AP]M/);
  await scan(page, 'the orders');

  for (const [place, [, steps, current, buttons]] of deliveries.entries()) {
    await orderRows(page).nth(place).click();
    await expect(page.getByRole('list', { name: 'Delivery Status' }).getByRole('listitem')).toHaveCount(steps);
    await expect(page.locator('[aria-current=step]')).toHaveText(current);
    await expect(action(page)).toHaveText(buttons);
    await button(page, 'Back').click();
  }

  const [id = ''] = /D\d+/.exec(await orderRows(page).first().innerText()) ?? [];
  await orderRows(page).first().click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(`SIM Order #${id}`);
  await scan(page, 'a delivery');
  await button(page, 'Copy SIM Order Number').click();
  await expect(page.getByText('Copied to clipboard')).toBeVisible();
  expect(await preview.calls('clipboard.copy')).toEqual([[id]]);
});

test('a pull brings the newest tracking link, and the activation once the SIM is there', async ({ page, control }) => {
  await control.answer({ path: 'resourceDeliveryEvent', body: [] });
  await openOrders(page, 'omar');
  await orderRows(page).click();
  await expect(page.getByText('is in transit')).toBeVisible();
  await expect(action(page)).toBeHidden();
  await button(page, 'Back').click();

  await Promise.all([page.waitForResponse(/resourceDeliveryEvent/), pull(page)]);
  await orderRows(page).click();
  await button(page, TRACK).click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /pages\/tracking\?id=D2000151$/);
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await control.moveDelivery('D2000151', 'COMPLETED');
  await pull(page);
  await orderRows(page).filter({ hasText: 'Delivered' }).click();
  await button(page, 'Activate SIM Now').click();
  await expect(dialog(page).getByRole('radio', { name: /345 6776/ })).toBeVisible();
});

test('Gita activates her delivered SIM with the plan and the number that she has ordered', async ({ page }) => {
  await openOrders(page, 'gita');
  await orderRows(page).click();
  await button(page, 'Activate SIM Now').click();
  await dialog(page)
    .getByRole('radio', { name: /345 6741/ })
    .click();
  await confirmButton(page).click();
  await openScan(page);
  await holdSample(page, /A new SIM card/);
  await payButton(page).click({ trial: true });
  await expect(page.getByTestId('customerBox')).toContainText('+60 12 345 6741');
  await expect(page.getByText(/40 ?GB/).first()).toBeVisible();
});

test('Jia puts her delivered replacement SIM to use, and keeps number and plan', async ({ page, control }) => {
  test.setTimeout(120_000);
  await signIn(page, 'jia', '/#connected/simReplacement');
  await orderReplacementButton(page).click();
  await mapHasAddress(page);
  await takeMapAddress(page);
  await takeDelivery(page, 'standard');
  await orderButton(page).click();
  await orderSuccess(page).waitFor({ timeout: 30_000 });
  await control.moveDelivery('D2000101', 'COMPLETED');
  await button(page, 'Track SIM Order').click();
  await pull(page);
  await orderRows(page).filter({ hasText: 'Delivered' }).click();

  await button(page, 'Activate SIM Now').click();
  await holdSample(page, /A new SIM card/);
  await lineRow(page, 'Line 1').click();
  await nextButton(page).click();
  await confirmButton(page).click();
  await passCheck(page);
  await nextButton(page).click();
  await expect(page.getByRole('heading', { name: 'SIM Swap Successful!' }).first()).toBeVisible();
  const { product, resource } = await control.customer('jia@example.com');
  expect(resource.map(({ resourceSerialNumber }) => resourceSerialNumber)).toEqual(['0123456771', NEW_CARD]);
  expect(product.map(({ name }) => name).filter(name => name.startsWith('OZ'))).toEqual([
    'OZDATA20GB',
    'OZVOICE_2_100',
  ]);
});

test('a customer without any line is led to the activation', async ({ page, preview }) => {
  await openOrders(page, 'ben');
  await expect(page.getByText("It looks like you don't have an active SIM yet.")).toBeVisible();
  await button(page, 'Activate a SIM').click();
  await expect.poll(preview.route).toBe('requiredToActivateSim');
});

test('"no orders" is said only after a read that succeeded', async ({ page, control }) => {
  await control.answer({ path: 'resourceDelivery', status: 500, times: 0 });
  const release = await holdBack(page, /resourceDelivery$/);
  await openOrders(page, 'imran');
  await button(page, 'Back').waitFor();
  await expect(page.getByRole('progressbar')).toBeVisible();
  release();

  const tryAgain = page.getByRole('button', { name: /Try again/i });
  await expect(tryAgain).toBeVisible();
  await page.route(/resourceDelivery$/, route => route.fulfill({ json: [] }));
  await tryAgain.click();
  await expect(page.getByText('You have no SIM orders.')).toBeVisible();
});

test('a link to the details of no delivery goes back', async ({ page, preview }) => {
  await signIn(page, 'aina', '/#connected/orderDetails?data=x');
  await expect
    .poll(async () => JSON.stringify(await preview.calls('analytics.logEvent')))
    .toContain('scene_view_orderDetails');
  await lineShown(page);
});
