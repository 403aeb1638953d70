import type { Page } from '@playwright/test';

import { expect, holdBack, signIn, test } from '../support';
import { lineShown } from '../support/dashboard';
import { openOrders, orderRows, pull } from '../support/lines';
import { scan } from '../support/scan';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const action = (page: Page) => page.getByRole('button', { name: /^(Activate|Track)/ });

const TRACK = 'Track delivery progress';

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

test('a pull brings the newest tracking link, and the activation once the SIM is there', async ({
  page,
  control,
  preview,
}) => {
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
  await preview.dispatch({ type: 'NEXT_ACTION_SWAP_SIM', payload: { nextAction: 'swapSim' } });
  await button(page, 'Activate SIM Now').click();
  await expect.poll(preview.route).toBe('selectSimType');
  expect(await preview.state()).toMatchObject({ manageLines: { nextAction: null } });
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
