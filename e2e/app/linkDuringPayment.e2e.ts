import type { Page } from '@playwright/test';

import { expect, followLink, test } from '../support';
import { backHomeButton } from '../support/lines';
import { answerGateway, gateway, methodRow, walletOf } from '../support/payments';
import { buyBooster, offer, openTopUps, topUpOrders } from '../support/topUps';

/** Ends on the bank's page, when the version check that every link begins with has been answered. */
async function followLinkAtTheBank(page: Page, path: string) {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').click();
  await gateway(page).getByText('RM 12.72').waitFor();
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

test('a link leaves the notice of a pending payment to be read first', async ({ page, preview }) => {
  await page.clock.install();
  await followLinkAtTheBank(page, 'connected/powerPass');
  await answerGateway(page, 'Pay, not confirmed yet');
  await expect.poll(preview.route).toBe('paymentPending');
  await page.clock.runFor(5000);
  expect(await preview.route()).toBe('paymentPending');

  await backHomeButton(page).click();
  await expect(offer(page, /12 hours/)).toBeVisible();
});
