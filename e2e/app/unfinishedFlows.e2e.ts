/*
 * Abandons one purchase half-way, begins another in the same running app, and checks that nothing
 * of the first gets into the second. Each test brings a flow to a point where its choices are
 * made, leaves it by `giveUp` or by following a link, and completes a different one. The proof
 * lies mostly with the platform: its orders, payments and products are compared with what the
 * second flow alone should cause.
 */
import type { Page } from '@playwright/test';

import { expect, followLink, nextButton, signIn, tab, test, type Control } from '../support';
import {
  activationOrders,
  chooseESim,
  choosePlan,
  holdSample,
  openScan,
  payButton,
  takeESim,
  takeNumber,
} from '../support/activation';
import { lineButton, lineShown } from '../support/dashboard';
import { startCheckButton } from '../support/identity';
import { confirmButton, lineRow, startSwap } from '../support/lines';
import { reachOrderCheckout } from '../support/ordering';
import { answerGateway, methodRow, orderCategories, topUpWallet, walletOf } from '../support/payments';
import { changePlanTo, choice, confirmInDialog, paymentsDuring, priceBar } from '../support/plans';
import { buyBooster, confirmDialog, mainButton, offer, openTopUps, pickCountry, topUpOrders } from '../support/topUps';
import { pickVoucher, voucherRow } from '../support/vouchers';

// Each test leaves one flow and starts another without a reload, which would empty the store.
test.describe.configure({ timeout: 90_000 });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Leaves a flow with the back key, page by page. */
async function giveUp(page: Page) {
  await expect(async () => {
    // The key is pressed only while the home tab is out of sight, so the app isn't left from the
    // dashboard. If home doesn't appear within 300 ms, the next round starts at once and goes back
    // one more page.
    if (!(await tab(page, 'home').isVisible())) await page.evaluate(() => window.preview?.emit?.backKey?.());
    await expect(tab(page, 'home')).toBeVisible({ timeout: 300 });
  }).toPass({ intervals: [0] });
  await lineShown(page);
}

/**
 * Takes the first listed order that isn't held, and sorts its product names so that their sequence
 * doesn't matter. It needs such an order: without one, `items` is undefined and `map` throws.
 */
async function lastOrder(control: Control) {
  const [last] = (await control.orders()).filter(({ held }) => !held);
  const items: { product: { name: string } }[] = Object(last?.order).orderItems;
  return { state: last?.state, names: items.map(({ product }) => product.name).sort() };
}

/** Returns the orders without the check of a serial, which the platform lists as a public order. */
const privateOrders = async (control: Control) =>
  (await control.orders()).filter(({ held, path }) => !held && path.includes('/private/'));

async function startNewLine(page: Page) {
  await lineButton(page).last().click();
  await button(page, 'Activate a SIM').click();
  await page.getByRole('dialog').getByRole('button').first().click();
}

test('a booster that was left at the chooser is not bought by a credit of the wallet', async ({ page, control }) => {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  // The chooser has to be open before the flow is left, or the booster would not yet be waiting
  // for a payment.
  await methodRow(page, 'bank').waitFor();
  await giveUp(page);

  await followLink(page, 'connected/creditWalletTopup');
  await topUpWallet(page, 20, 'bank');
  await answerGateway(page, 'Pay');
  await expect(page.getByRole('heading', { name: 'Top-Up Successful' })).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('Your credits have been topped up')).toBeVisible();
  // One category means one order: the credit was bought, and the booster wasn't. The wallet counts
  // in hundredths, so the 20 topped up appear below as 2000.
  expect(await orderCategories(control)).toEqual(['ACT']);
  expect(await walletOf(control, 'chen')).toBe(2000);
});

test('each purchase that a link begins has its own confirmation, voucher list and chooser', async ({
  page,
  control,
}) => {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').waitFor();

  await followLink(page, 'connected/addonsBooster');
  await offer(page, /YouTube/).click();
  await mainButton(page).click();
  await expect(button(page, 'Pay')).toBeVisible();
  // The price has to be that of the new add-on, not of the booster still waiting at the chooser.
  await expect(priceBar(page)).toContainText(/RM\s?3\.18/);

  await followLink(page, 'connected/vouchers');
  await expect(page.getByRole('heading', { name: 'My Vouchers' })).toBeVisible();
  await followLink(page, 'connected/selectIDDCountry');
  await pickCountry(page, 'Singapore');
  await offer(page, /^60 mins/).click();
  await pickVoucher(page, 'HORSE2026');
  await nextButton(page).click();
  await confirmDialog(page);
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');
  // The list holds one order with the pass and its voucher. Neither the booster nor the add-on,
  // both left unpaid, may appear in it.
  await expect.poll(() => topUpOrders(control)).toEqual([['COMPLETED', 'PVOUCHER', 'TZIDDVOICE_60A']]);
});

test('an activation that was left at its checkout gives a change of plan nothing of its own', async ({
  page,
  control,
}) => {
  await signIn(page, 'aina');
  await startNewLine(page);
  await page.getByRole('dialog').getByRole('radio', { name: 'Activate a New Line' }).click();
  await button(page, 'Activate').click();
  await chooseESim(page);
  await choosePlan(page, /Big 85GB/);
  await takeNumber(page);
  // A trial click waits until the button could be pressed, but doesn't press it. Here it shows
  // that the checkout is ready before the voucher is picked, and again afterwards.
  await payButton(page).click({ trial: true });
  await pickVoucher(page, 'HORSE2026');
  await payButton(page).click({ trial: true });
  await giveUp(page);

  await expect(lineButton(page)).toContainText('6701');
  await changePlanTo(page, 'Light 20GB');
  await choice(page, 'Right now').click();
  // The lookahead refuses a further digit or a point, so RM 25 matches, but RM 250 and RM 25.50
  // don't.
  await expect(priceBar(page)).toContainText(/RM\s?25(?![\d.])/);
  // The callback waits for the plan page, so that the payment has been made by the time the
  // payments are compared.
  const paid = await paymentsDuring(control, 'aina', async () => {
    await confirmInDialog(page);
    await page.getByTestId('yourPlan').waitFor();
  });
  expect(paid).toEqual([2500]);
  expect(await orderCategories(control)).toEqual(['CHANGEPLAN']);
  // No voucher product is among the names, so the one picked for the activation has stayed behind.
  expect(await lastOrder(control)).toEqual({ state: 'COMPLETED', names: ['OZDATA20GB', 'OZVOICE_2_100', 'PPELVAR'] });
});

// A new line can be started from the list or by a link. The two ways need different helpers to
// choose the eSIM, so each row brings its own.
for (const [start, open, choose] of [
  ['the list of lines', startNewLine, chooseESim],
  ['a link', (page: Page) => followLink(page, 'activate'), takeESim],
] as const) {
  test(`a swap that was left at the identity check doesn't take over a new line from ${start}`, async ({
    page,
    control,
  }) => {
    const products = async () => (await control.customer('imran@example.com')).product;
    const before = await products();
    await startSwap(page, 'imran');
    await openScan(page);
    await holdSample(page, /A new SIM card/);
    await lineRow(page, 'Old phone').click();
    await nextButton(page).click();
    await confirmButton(page).click();
    // The swap must have got as far as the identity check, so that it is really pending when it is
    // left.
    await startCheckButton(page).waitFor();
    await giveUp(page);

    await open(page);
    await choose(page);
    await choosePlan(page);
    await takeNumber(page);
    await payButton(page).click();
    await button(page, 'Other device').click();

    // Equal lists mean that no private order other than an activation was placed, so the swap was
    // never ordered.
    expect(await privateOrders(control)).toEqual(await activationOrders(control));
    const [activation, ...others] = await activationOrders(control);
    expect([activation?.state, others]).toEqual(['COMPLETED', []]);
    // The order is searched as text, so the number may stand at any depth.
    expect(JSON.stringify(activation?.order)).toContain('896000000000009001');
    // The products from before must all be there unchanged. The new line may come on top, which is
    // why the lists aren't compared for equality.
    expect(await products()).toEqual(expect.arrayContaining(before));
  });
}

test('a SIM order that was left at its checkout takes no voucher, and adds nothing to a pass that does', async ({
  page,
  control,
}) => {
  await reachOrderCheckout(page, 'aina', 'express');
  await voucherRow(page).click();
  // An order for a SIM refuses vouchers here. This refusal must not stick to the pass below, which
  // accepts one.
  await expect(page.getByRole('alert')).toContainText('Kindly apply during SIM activation');
  await button(page, 'Cancel').click();
  await giveUp(page);

  await followLink(page, 'connected/selectIDDCountry');
  await pickCountry(page, 'Singapore');
  await offer(page, /^60 mins/).click();
  await pickVoucher(page, 'HORSE2026');
  await expect(priceBar(page)).toContainText(/RM\s?2(?![\d.])/);
  // The charge of 200 is the RM 2 from the price bar in hundredths. Waiting for the notice inside
  // the callback makes sure that the payment falls within the measured span.
  const paid = await paymentsDuring(control, 'aina', async () => {
    await nextButton(page).click();
    await confirmDialog(page);
    await expect(page.getByText('Your IDD pass is active')).toBeVisible();
  });
  expect(paid).toEqual([200]);
  // A TOPUP as the sole category shows that the abandoned SIM was not ordered along with the pass.
  expect(await orderCategories(control)).toEqual(['TOPUP']);
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'PVOUCHER', 'TZIDDVOICE_60A']]);
});
