import type { Page } from '@playwright/test';

import { expect, holdBack, loseNext, nextButton, test, type Control } from '../support';
import { chooseESim, installButton, openScan, serialField } from '../support/activation';
import { passCheck } from '../support/identity';
import { confirmButton, lineRow, startSwap } from '../support/lines';
import { scan } from '../support/scan';

const SERIAL = '896000000000000099';

const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

/** Returns the orders that change a line. The check of a serial goes to a public address, so it doesn't count. */
async function lineOrders(control: Control) {
  const sent = (await control.orders()).filter(({ held, path }) => !held && path.endsWith('/private/v1/productOrder'));
  return sent.map(({ order }) => Object(order)).filter(({ category }) => category !== 'INDIVIDUAL');
}

async function typeSerial(page: Page) {
  await openScan(page);
  await serialField(page).fill(SERIAL);
  await serialField(page).press('Enter');
}

async function replaceSimOf(page: Page, line: string) {
  await lineRow(page, line).click();
  await nextButton(page).click();
  await confirmButton(page).click();
}

async function reachWaitingPage(page: Page, customer = 'aina', line = 'Mine') {
  await startSwap(page, customer);
  await typeSerial(page);
  await replaceSimOf(page, line);
  await passCheck(page);
  await heading(page, 'Your ID is being verified...').waitFor();
}

async function expectOneSwap(control: Control) {
  const changes = await lineOrders(control);
  expect(changes.map(({ category }) => category)).toEqual(['CHANGE_RESOURCE']);
  return JSON.stringify(changes);
}

test('a fresh identity moves a line to a SIM card without a check', async ({ page, control }) => {
  await startSwap(page, 'fara');
  await typeSerial(page);
  await replaceSimOf(page, 'Works');
  await expect(heading(page, 'SIM Swap Successful!').first()).toBeVisible();
  await scan(page, 'the result');
  expect(await expectOneSwap(control)).toContain(SERIAL);
});

test('a swap to an eSIM ends on the choice to install it', async ({ page, control }) => {
  await startSwap(page, 'fara');
  await chooseESim(page);
  await replaceSimOf(page, 'Works');
  await expect(installButton(page)).toBeVisible();
  await expectOneSwap(control);
});

test('a swap to an eSIM that fails says so', async ({ page }) => {
  await startSwap(page, 'fara');
  await chooseESim(page);
  await replaceSimOf(page, 'Fails');
  await expect(heading(page, 'SIM Swap Failed')).toBeVisible();
  await expect(installButton(page)).toHaveCount(0);
});

for (const [kind, choose] of [
  ['a SIM card', typeSerial],
  ['an eSIM', chooseESim],
] as const) {
  test(`a swap to ${kind} that still runs is pending, and only that`, async ({ page }) => {
    await startSwap(page, 'fara');
    await choose(page);
    await replaceSimOf(page, 'Slow');
    await expect(heading(page, "We're still replacing your SIM")).toBeVisible({ timeout: 20_000 });
    await expect(page.getByText(/unable to replace/)).toHaveCount(0);
    await expect(installButton(page)).toHaveCount(0);
  });
}

test('Imran is checked again, and the swap of his line follows', async ({ page, control }) => {
  await reachWaitingPage(page, 'imran', 'Old phone');
  await nextButton(page).click();
  await expect(heading(page, 'SIM Swap Successful!').first()).toBeVisible();
  expect(await expectOneSwap(control)).toContain('50603');
});

test('a new SIM leaves a suspended line suspended, says so, and leads to the end of that', async ({ page }) => {
  await reachWaitingPage(page, 'jia', 'Line 1');
  await nextButton(page).click();
  await expect(page.getByText('your line is still suspended')).toBeVisible();
  await scan(page, 'the result for a suspended line');
  await page.getByRole('button', { name: 'Unsuspend' }).click();
  await confirmButton(page).click();
  await expect(page.getByText('Your line is active again.')).toBeVisible();
});

test('a status check that loses its connection leaves the swap a swap', async ({ page, control, preview }) => {
  await reachWaitingPage(page);
  await scan(page, 'waiting');

  await loseNext(page, { path: 'private/v1/individual' });
  await nextButton(page).click();
  await expect(page.getByRole('alert')).toBeVisible();
  expect([await preview.route(), await lineOrders(control)]).toEqual([
    expect.stringMatching(/^idVerificationInProgress/),
    [],
  ]);

  await nextButton(page).click();
  await expect(heading(page, 'SIM Swap Successful!').first()).toBeVisible();
  expect(await expectOneSwap(control)).toContain(SERIAL);
});

test('a customer who goes back while the status is being checked keeps the SIM', async ({ page, control, preview }) => {
  await reachWaitingPage(page);

  const individual = /private\/v1\/individual/;
  const release = await holdBack(page, individual);
  await Promise.all([page.waitForRequest(individual), nextButton(page).click()]);
  await page.goBack();
  await lineRow(page, 'Mine').waitFor();
  release();

  await expect.poll(preview.state).toMatchObject({ loadingStatus: { checkIdStatus: { isLoading: false } } });
  expect(await preview.state()).not.toHaveProperty('loadingStatus.suspendSwapTerminateLine');
  expect(await lineOrders(control)).toEqual([]);
});
