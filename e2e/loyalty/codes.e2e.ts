import type { Page } from '@playwright/test';

import { expect, holdBack, test, type Control } from '../support';
import { loseOrders } from '../support/payments';
import { scan } from '../support/scan';
import { confirmDialog, offer, openTopUps, pickCountry, priceBar, topUpOrders } from '../support/topUps';
import { pickVoucher, voucherCard, voucherRow } from '../support/vouchers';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page) => page.getByRole('alert');

const expectTotal = (page: Page, ringgit: number) =>
  expect(priceBar(page)).toContainText(new RegExp(`RM\\s?${ringgit}(?!\\d)`));

async function pointsOf(control: Control) {
  const { loyaltyBalances } = await control.customer('aina@example.com');
  return loyaltyBalances.find(({ unit }) => unit === 'MYR_LOYALTY')?.balance ?? 0;
}

/** Chooses calls abroad for RM15 as Aina. */
async function chooseCallsAbroad(page: Page) {
  await openTopUps(page, 'aina', 'international');
  await offer(page, /^IDD/).click();
  await pickCountry(page, 'Singapore');
  await offer(page, /^60 mins/).click();
  await offer(page, /^50 SMS/).click();
  await expectTotal(page, 15);
}

test('a voucher is checked for nothing, takes its worth off the purchase, and is then used', async ({
  page,
  control,
}) => {
  const points = await pointsOf(control);
  await chooseCallsAbroad(page);
  await voucherRow(page).click();
  await voucherCard(page, 'HORSE2026').getByRole('radio').press('Space');
  await scan(page, 'the choice of a voucher');
  await button(page, 'OK').click();

  await expect(voucherRow(page)).toContainText('RM8 OFF');
  await expectTotal(page, 7);
  await scan(page, 'an applied voucher');
  expect((await control.orders()).map(({ held }) => held)).toEqual([true]);
  expect(await pointsOf(control)).toBe(points);

  await button(page, 'Next').click();
  await confirmDialog(page);
  await expect(page.getByText('Your IDD pass is active')).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'PVOUCHER', 'TZIDDSMS_50A', 'TZIDDVOICE_60A']]);
  expect(await pointsOf(control)).toBe(points - 700);

  await chooseCallsAbroad(page);
  await voucherRow(page).click();
  await expect(voucherCard(page, 'BIG100')).toBeVisible();
  await expect(voucherCard(page, 'HORSE2026')).toBeHidden();
});

test('the remove button, another choice, and a second tap on the voucher each remove it and bring the full price back', async ({
  page,
}) => {
  await chooseCallsAbroad(page);
  await pickVoucher(page, 'HORSE2026');
  await button(page, 'Remove Bonus').click();
  await confirmDialog(page);
  await expectTotal(page, 15);

  await pickVoucher(page, 'HORSE2026');
  await expectTotal(page, 7);
  await offer(page, /^50 SMS/).click();
  await expect(voucherRow(page)).toContainText('VIEW');
  await offer(page, /^50 SMS/).click();
  await expectTotal(page, 15);

  await pickVoucher(page, 'HORSE2026');
  await expectTotal(page, 7);
  // Picking the applied voucher again removes it.
  await pickVoucher(page, 'HORSE2026');
  await expectTotal(page, 15);
});

test('nothing can be bought during the check of a code, and its late result does not apply to a changed choice', async ({
  page,
}) => {
  await chooseCallsAbroad(page);
  const release = await holdBack(page, /v1\/productOrder/);
  const check = page.waitForRequest(/v1\/productOrder/);
  await pickVoucher(page, 'HORSE2026');
  await expect(voucherRow(page).getByRole('progressbar')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();

  const request = await check;
  await offer(page, /^50 SMS/).click();
  await expect(button(page, 'Next')).toBeEnabled();
  release();
  await (await request.response())?.finished();
  await button(page, 'Next').click();
  await button(page, 'Cancel').click();
  await expect(voucherRow(page)).toContainText('VIEW');
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('a refusal is told in plain words, and leaves the choice and the applied voucher', async ({ page, control }) => {
    await openTopUps(page, 'aina', 'powerPass');
    await offer(page, /^60 mins/).click();
    await pickVoucher(page, 'HORSE2026');
    await expect(voucherRow(page)).toContainText('RM8 OFF');

    await voucherRow(page).click();
    await expect(voucherCard(page, 'LATE10')).toBeVisible();
    for (const code of ['PLAN10', 'MINE5'] as const) await expect(voucherCard(page, code)).toHaveCount(0);
    await button(page, 'Back').click();

    const useElsewhere = () => control.nextOrder({ codes: ['VOUCHER_ALREADY_USED'] });
    for (const [code, refusal, prepare] of [
      ['BIG100', 'Promo code already used.', useElsewhere],
      ['LATE10', 'expired promo code'],
      ['BIG100', 'Eligible products not selected.', () => control.nextOrder({ codes: ['DEPENDENCY_PB'] })],
      ['BIG100', 'An error occurred', () => loseOrders(page)],
    ] as const) {
      await prepare?.();
      await pickVoucher(page, code);
      await expect(toast(page)).toContainText(refusal);
      await toast(page).getByRole('button').click();
      await expect(button(page, 'Buy')).toBeEnabled();
      await expect(offer(page, /^60 mins/)).toBeChecked();
      await expect(voucherRow(page)).toContainText('RM8 OFF');
    }
  });
});
