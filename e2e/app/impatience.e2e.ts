import type { Locator, Page } from '@playwright/test';

import { expect, holdBack, nextButton, signIn, tab, test, type PreviewHandle } from '../support';
import {
  activationOrders,
  checkButton,
  choosePlan,
  installButton,
  payButton,
  reachCheckout,
  startActivation,
  wheel,
} from '../support/activation';
import { stopTheClock } from '../support/clock';
import { lineShown } from '../support/dashboard';
import { billingBox, reachCheck, scanButton, scanDocument, startCheckButton, takeSelfie } from '../support/identity';
import { methodRow, openWalletForm, topUpWallet } from '../support/payments';
import { buyBooster, chooseBooster, confirmButton, openTopUps, topUpOrders } from '../support/topUps';

const isLoading = async (preview: PreviewHandle, key: string) =>
  Object(await preview.state()).loadingStatus[key].isLoading;

async function openESimCheck(page: Page, preview: PreviewHandle) {
  await signIn(page, 'imran');
  await lineShown(page);
  await preview.navigate('activate', { screen: 'eSIMCompatibility' });
  await checkButton(page).click();
}

const walletForm = (page: Page) => openWalletForm(page, 'imran');

for (const { next, open, press, request, key } of [
  {
    next: "the bank's page",
    open: walletForm,
    press: (page: Page) => topUpWallet(page, 20, 'bank'),
    request: /directBankingOrderId/,
    key: 'startMolpay',
  },
  {
    next: 'the card form',
    open: walletForm,
    press: (page: Page) => topUpWallet(page, 20, 'card'),
    request: /paymentMean/,
    key: 'refreshPaymentDetails',
  },
  {
    next: "an eSIM's plans",
    open: openESimCheck,
    press: (page: Page) => nextButton(page).click(),
    request: /esim/i,
    key: 'confirmESimNumber',
  },
  {
    next: "a new SIM's plans",
    open: (page: Page) => signIn(page, 'dina', '/#connected/addNewLine'),
    press: (page: Page) => page.getByRole('button', { name: 'Order a SIM' }).click(),
    request: /productOffering/,
    key: 'initSignUp',
  },
]) {
  test(`a customer who goes back instead of waiting for ${next} stays on the dashboard`, async ({ page, preview }) => {
    await open(page, preview);
    const release = await holdBack(page, request);
    await Promise.all([page.waitForRequest(request), press(page)]);
    await page.goBack();
    await expect(tab(page, 'home')).toBeVisible();

    release();
    await expect.poll(() => isLoading(preview, key)).toBe(false);
    expect(await preview.route()).toBe('home');
    expect(await preview.calls('paymentGateway.pay')).toEqual([]);
  });
}

test('a customer who goes back while her selfie is being checked stays at the document', async ({ page, preview }) => {
  await reachCheck(page);
  await startCheckButton(page).click();
  await scanDocument(page);
  await billingBox(page).waitFor();
  await nextButton(page).click();
  const release = await holdBack(page, /productOrder/);
  await Promise.all([page.waitForRequest(/productOrder/), takeSelfie(page)]);
  await page.goBack();
  await page.getByRole('button', { name: 'Rescan ID' }).click();
  await scanButton(page).waitFor();

  release();
  await expect.poll(() => isLoading(preview, 'addIndividualIdentificationNote')).toBe(false);
  expect(await preview.route()).toBe('passportCheck');
});

test('the checkout can be neither left nor changed once its order is on the way', async ({
  page,
  control,
  preview,
}) => {
  await reachCheckout(page);
  const release = await holdBack(page, /private\/v1\/productOrder$/);
  await payButton(page).click();
  await expect(page.getByRole('dialog')).toHaveText('Processing your request...');
  await page.goBack();
  expect(await preview.route()).toBe('confirmPlanDuringActivate');

  release();
  await installButton(page).click({ trial: true });
  expect(await activationOrders(control)).toHaveLength(1);
});

for (const { by, press } of [
  { by: 'pointer', press: (button: Locator) => button.click({ force: true }) },
  { by: 'keyboard', press: (button: Locator) => button.press('Enter') },
]) {
  test(`a question that has just opened ignores a press by ${by}`, async ({ page, control }) => {
    await page.clock.install();
    await openTopUps(page, 'aina', 'topUp');
    await control.nextOrder({ state: 'IN_PROGRESS' });
    await buyBooster(page);
    await expect.poll(() => topUpOrders(control)).toHaveLength(1);

    await openTopUps(page, 'aina', 'topUp');
    await chooseBooster(page);
    await confirmButton(page).click({ trial: true });
    await stopTheClock(page);
    await confirmButton(page).click();
    const question = page.getByRole('dialog', { name: "We're still working on your last order" });
    await expect(async () => {
      await page.clock.runFor(100);
      await expect(question).toBeVisible({ timeout: 100 });
    }).toPass();

    await press(question.getByRole('button', { name: 'Pay Again' }));
    await page.clock.resume();
    await question.getByRole('button', { name: 'Wait' }).click();
    await expect(question).toBeHidden();
    expect(await topUpOrders(control)).toHaveLength(1);
  });
}

for (const { opened, reach, last, target } of [
  {
    opened: 'a checkout',
    async reach(page: Page) {
      await startActivation(page, 'dina');
      await choosePlan(page);
      await wheel(page).waitFor();
    },
    last: nextButton,
    target: payButton,
  },
  {
    opened: 'a choice of payment',
    async reach(page: Page) {
      await openTopUps(page, 'chen', 'topUp');
      await chooseBooster(page);
    },
    last: confirmButton,
    target: (page: Page) => methodRow(page, 'eWallet'),
  },
]) {
  test(`the second tap of a double tap pays nothing on ${opened} that has just opened`, async ({ page, control }) => {
    await page.clock.install();
    await reach(page);
    await last(page).click({ trial: true });
    await stopTheClock(page);
    await last(page).click();
    await expect(async () => {
      await page.clock.runFor(10);
      await expect(target(page)).toBeEnabled({ timeout: 100 });
    }).toPass({ intervals: [0] });

    await target(page).click({ force: true });
    await page.clock.resume();
    await target(page).click({ trial: true });
    expect(await activationOrders(control)).toEqual([]);
  });
}
