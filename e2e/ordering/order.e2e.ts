import type { Page } from '@playwright/test';

import {
  credentialsOf,
  enterMailedCode,
  expect,
  newcomer,
  nextButton,
  openApp,
  signIn,
  submitRegistration,
  submitSignIn,
  tab,
  test,
} from '../support';
import { wheel } from '../support/activation';
import { passTimeUntil } from '../support/clock';
import { openLines, orderRows } from '../support/lines';
import {
  addressField,
  backButton,
  confirmAddress,
  DEFAULT_ADDRESS,
  deliveryRow,
  mapHasAddress,
  openMap,
  orderButton,
  orderSuccess,
  orderUpToMap,
  ownPlanCard,
  pickNumber,
  reachOrderCheckout,
  remarkField,
  searchBox,
  simOrders,
  suggestion,
  takeDelivery,
  takeMapAddress,
} from '../support/ordering';
import { answerCardForm, answerGateway, methodRow, orderCategories, walletOf } from '../support/payments';
import { paymentsDuring, priceBar, takePlan } from '../support/plans';
import { scan } from '../support/scan';
import { voucherRow } from '../support/vouchers';

// These are whole orders, each with a pause until the platform lists the delivery.
test.describe.configure({ timeout: 120_000 });
const AFTER_ORDER = { timeout: 30_000 };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const step = (page: Page, name: string) => page.getByRole('progressbar', { name });
const deliveryInfo = (page: Page) => page.getByTestId('deliveryInfo');
const pressBackKey = (page: Page) => page.evaluate(() => window.preview?.emit?.backKey?.());

async function confirmOrder(page: Page) {
  await orderButton(page).click();
  await expect(orderSuccess(page)).toBeVisible(AFTER_ORDER);
}

async function choosePlanAndNumber(page: Page) {
  await ownPlanCard(page).click();
  await takePlan(page, 'Light 20GB');
  await pickNumber(page);
}

test('a newcomer registers on the way, orders for nothing and tracks the SIM', async ({ page, control }) => {
  await openApp(page, '/#signUp');
  await expect(heading(page, 'Order a SIM now with 4 simple steps!')).toBeVisible();
  await expect(page.getByRole('button', { name: /Free SIM/i })).toBeDisabled();
  await scan(page, 'the introduction');
  await choosePlanAndNumber(page);
  await submitRegistration(page);
  await enterMailedCode(page, control);
  await orderSuccess(page).waitFor();
  await nextButton(page).click();

  // The way back leads past the finished registration.
  await mapHasAddress(page);
  await backButton(page).click();
  await expect(wheel(page)).toBeVisible();
  await pickNumber(page);

  await mapHasAddress(page);
  await expect(step(page, 'Step 3 of 4')).toBeVisible();
  await scan(page, 'the map');
  await searchBox(page).fill('Jalan Contoh');
  await expect(suggestion(page, /1 Jalan Contoh/)).toBeVisible();
  await scan(page, 'the suggestions');
  await suggestion(page, /1 Jalan Contoh/).click();
  await expect(searchBox(page)).toHaveValue(DEFAULT_ADDRESS);
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await deliveryRow(page, 'standard').waitFor();
  await scan(page, 'the delivery methods');
  await takeDelivery(page, 'standard');
  await expect(orderButton(page)).toHaveText('Confirm');
  await scan(page, 'the checkout');
  await confirmOrder(page);
  await expect(heading(page, 'Order Success!')).toBeVisible();
  await scan(page, 'the success');

  const id = (await page.getByText(/^Order ID: #D\d+$/).innerText()).replace('Order ID: ', '');
  await button(page, 'Track SIM Order').click();
  await expect(orderRows(page)).toHaveText([new RegExp(id)]);

  expect(await simOrders(control)).toMatchObject([
    {
      customer: newcomer.email,
      state: 'COMPLETED',
      names: expect.arrayContaining(['PPELVAR', 'OZDATA20GB', 'RZMSISDN']),
      delivery: {
        DELIVERY_HOUSE_NUMBER: 'A-12-3',
        DELIVERY_STREET1: '1 Jalan Contoh',
        DELIVERY_STREET2: 'Taman Contoh',
        DELIVERY_POSTCODE: '50450',
        DELIVERY_REGION: 'Kuala Lumpur',
        DELIVERY_NAME: 'Nora Aziz',
        DELIVERY_CONTACT_NUMBER: '0123456789',
        DELIVERY_TYPE: 'S',
      },
    },
  ]);
  expect((await control.customer(newcomer.email)).paymentRequest).toEqual([]);
});

test('a customer who could not be signed in after registering is asked to sign in at the checkout, and keeps her choices', async ({
  page,
  control,
  preview,
}) => {
  await openApp(page, '/#signUp');
  await choosePlanAndNumber(page);
  await submitRegistration(page);
  await control.answer({ path: '/login/jwt', status: 500, times: 2 });
  await enterMailedCode(page, control);
  await orderSuccess(page).waitFor();
  await nextButton(page).click();
  await mapHasAddress(page);
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await takeDelivery(page, 'standard');

  await orderButton(page).click();
  await expect(page.getByRole('alert')).toContainText('Your choices are kept.');
  await submitSignIn(page, newcomer);
  await expect.poll(preview.route).toBe('confirmPlan');
  await confirmOrder(page);
  expect(await simOrders(control)).toMatchObject([
    { customer: newcomer.email, state: 'COMPLETED', delivery: { DELIVERY_HOUSE_NUMBER: 'A-12-3' } },
  ]);
});

test('Dina pays a same-day delivery from her wallet, and her next order starts clean', async ({
  page,
  control,
  preview,
}) => {
  await openMap(page, 'dina');
  await expect(step(page, 'Step 2 of 3')).toBeVisible();
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await deliveryRow(page, 'sameDay').click();
  await remarkField(page).fill('Ring twice');
  await scan(page, 'the remark');
  await nextButton(page).click();
  await expect(priceBar(page)).toContainText('RM 5.30');
  await expect(deliveryInfo(page)).toContainText('Remark: Ring twice');
  await confirmOrder(page);
  expect(await walletOf(control, 'dina')).toBe(320);
  expect(await simOrders(control)).toMatchObject([
    { delivery: { DELIVERY_TYPE: 'PL', DELIVERY_INSTRUCTION: 'Ring twice' } },
  ]);

  await pressBackKey(page);
  await tab(page, 'home').waitFor();
  await preview.navigate('addNewLine');
  await orderUpToMap(page);
  await nextButton(page).click();
  await expect(addressField(page, 'street1')).toHaveValue('1 Jalan Contoh');
  await expect(addressField(page, 'houseNumber')).toHaveValue('');
  await expect(addressField(page, 'name')).toHaveValue('');
});

test('an order that was given up leaves nothing for the next, whose form opens without a complaint', async ({
  page,
  preview,
}) => {
  await openMap(page, 'dina');
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await deliveryRow(page, 'standard').waitFor();

  await preview.navigate('connected', { screen: 'addNewLine' });
  await orderUpToMap(page);
  await nextButton(page).click();
  await expect(addressField(page, 'street1')).toHaveValue('1 Jalan Contoh');
  for (const name of ['houseNumber', 'name', 'phoneNumber'] as const) {
    await expect(addressField(page, name)).toHaveValue('');
  }
  await expect(page.getByText(/^(Please enter|Required)/)).toHaveCount(0);
});

test('Ben signs in on the way and pays an express delivery with a new card', async ({ page, control, preview }) => {
  await openApp(page, '/#signUp');
  await choosePlanAndNumber(page);
  await page.getByRole('link', { name: /Sign In/ }).click();
  await heading(page, 'Sign In').waitFor();
  await submitSignIn(page, credentialsOf('ben'));
  await mapHasAddress(page);
  await backButton(page).click();
  await expect(wheel(page)).toBeVisible();
  await pickNumber(page);
  await mapHasAddress(page);

  await takeMapAddress(page);
  await takeDelivery(page, 'express');
  await orderButton(page).click();
  await methodRow(page, 'card').waitFor();
  await expect(step(page, 'Step 4 of 4')).toBeVisible();
  await scan(page, 'the chooser');
  await methodRow(page, 'card').click();
  expect(await preview.state()).toMatchObject({ selectPayment: { amount: 1060 } });
  const paid = await paymentsDuring(control, 'ben', async () => {
    await answerCardForm(page, 'Visa card');
    await expect(orderSuccess(page)).toBeVisible(AFTER_ORDER);
  });
  expect(paid.map(Math.round)).toEqual([1060]);
  expect(await simOrders(control)).toMatchObject([{ state: 'COMPLETED', delivery: { DELIVERY_TYPE: 'P' } }]);
});

test("a pickup goes to the point's address, without the remark of an earlier choice", async ({ page, control }) => {
  await reachOrderCheckout(page, 'dina', 'sameDay');
  await button(page, 'Change the delivery').click();
  await deliveryRow(page, 'pickup').click();
  await expect(page.getByText('Kedai Runcit Contoh', { exact: true })).toBeVisible();
  await scan(page, 'the pickup points');
  await page.getByRole('radio', { name: /Menara Contoh/ }).click();
  await expect(deliveryInfo(page)).toContainText('Pick-up at: Sample Points');
  await confirmOrder(page);

  const [order] = await simOrders(control);
  expect(order?.delivery).toMatchObject({
    DELIVERY_DROPSHIP_LOCATION: 'KL03',
    DELIVERY_STREET1: 'Lot G-12',
    DELIVERY_POSTCODE: '55100',
  });
  expect(order?.delivery.DELIVERY_INSTRUCTION).toBeFalsy();
});

test('a replacement has no number, no plan and no left-over promotion', async ({ page, control, preview }) => {
  await openLines(page, 'imran');
  const promotion = { name: 'PVOUCHER', characteristics: { VOUCHER_EXTERNAL_ID: 'PLAN10' } };
  await page
    .getByRole('button', { name: /^Options for/ })
    .first()
    .click();
  await preview.dispatch({ type: 'SIGNUP_SET_PROMOTION', payload: { promotion } });
  await button(page, 'Replace SIM').click();
  await mapHasAddress(page);
  await takeMapAddress(page);
  await takeDelivery(page, 'standard');
  await expect(page.getByText(/ordering a replacement SIM/)).toBeVisible();
  await expect(page.getByTestId('customerBox')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /VIEW/ })).toHaveCount(0);
  await confirmOrder(page);
  expect((await simOrders(control)).map(({ names }) => names)).toEqual([['PPELVAR', 'SPELVAR', 'AZSIMDELIVERY']]);
});

test('the voucher row says that a SIM order takes no code', async ({ page }) => {
  await reachOrderCheckout(page, 'dina');
  await voucherRow(page).click();
  await expect(page.getByText(/not valid for SIM order/)).toBeVisible();
});

test('a refusal keeps the checkout as it was, and a double press posts one order', async ({ page, control }) => {
  await reachOrderCheckout(page, 'dina', 'sameDay');
  await control.nextOrder({ category: 'SIGNUP', codes: ['DELIVERY_PARTNER_CLOSED'] });
  await orderButton(page).click();
  await expect(page.getByText(/Express delivery is closed right now/)).toBeVisible();
  await expect(deliveryInfo(page)).toContainText(/Nora Aziz.*A-12-3.*Leave it with the guard/s);

  await orderButton(page).dblclick();
  await expect(orderSuccess(page)).toBeVisible(AFTER_ORDER);
  expect((await simOrders(control)).map(({ answer }) => answer.status)).toEqual(['VALIDATED', 'REFUSED']);
});

test('a fee that was paid for a taken number is not asked for again', async ({ page, control }) => {
  await openMap(page, 'chen', '1007');
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await takeDelivery(page, 'express');
  await orderButton(page).click();
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');
  await expect(page.getByText(/number.*available/i)).toBeVisible(AFTER_ORDER);
  await expect(deliveryInfo(page)).toBeVisible();
  await expect(deliveryInfo(page)).toContainText('A-12-3');
  expect(await walletOf(control, 'chen')).toBe(1060);

  for (const title of ['Confirm Your Order', 'Select Delivery Method', 'Select Delivery Method']) {
    await expect(heading(page, title)).toBeVisible();
    await pressBackKey(page);
  }
  await addressField(page, 'name').waitFor();
  await pressBackKey(page);
  await searchBox(page).waitFor();
  await pressBackKey(page);
  await pickNumber(page, '1014');
  await mapHasAddress(page);
  await takeMapAddress(page);
  await takeDelivery(page, 'express');
  await confirmOrder(page);
  expect(await walletOf(control, 'chen')).toBe(0);
  expect((await orderCategories(control)).filter(category => category === 'ACT')).toHaveLength(1);
});

test('an order that a declined card has failed succeeds when it is paid by bank', async ({
  page,
  control,
  preview,
}) => {
  await reachOrderCheckout(page, 'chen', 'express');
  await orderButton(page).click();
  await methodRow(page, 'card').click();
  await answerCardForm(page, 'Card that the bank declines');
  await expect(heading(page, 'Oops! SIM Order Failed')).toBeVisible(AFTER_ORDER);
  await expect(heading(page, 'Order Failed')).toBeVisible();
  await expect(button(page, 'Retry')).toHaveCount(0);
  await scan(page, 'the failure');

  await button(page, 'Get Help').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Ticket/ })
    .click();
  await expect.poll(preview.route).toBe('reportIssue');
  await backButton(page).click();
  await button(page, 'Go to Home').click();

  await tab(page, 'home').waitFor();
  await preview.navigate('addNewLine');
  await orderUpToMap(page);
  await takeMapAddress(page);
  await takeDelivery(page, 'express');
  await orderButton(page).click();
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');
  await expect(orderSuccess(page)).toBeVisible(AFTER_ORDER);
  expect((await simOrders(control)).map(({ state }) => state)).toEqual(['COMPLETED', 'FAILED']);
});

test('an order that is still running is shown as pending, even if it is the sixth, and "Check Status" finds its end', async ({
  page,
  control,
  preview,
}) => {
  await page.clock.install();
  await reachOrderCheckout(page, 'fara');
  await control.nextOrder({ category: 'SIGNUP', state: 'IN_PROGRESS' });
  await orderButton(page).click();
  await expect.poll(preview.route, AFTER_ORDER).toBe('finalOrder');
  await expect.poll(preview.state).toMatchObject({ loadingStatus: { redirectAfterOrderingSIM: { isLoading: true } } });
  await passTimeUntil(page, page.getByText(/^We're still working on your order/));
  await expect(page.getByText(/Failed/)).toHaveCount(0);
  await expect(button(page, 'Go to Home')).toBeVisible();
  await scan(page, 'the pending order');

  const [order] = await simOrders(control);
  await control.endOrder(order?.uuid ?? '', 'COMPLETED');
  await button(page, 'Check Status').click();
  await expect(orderSuccess(page)).toBeVisible();
  expect(await simOrders(control)).toHaveLength(1);
});

test("Fara's failed order is explained by the maximum of SIMs, and the back key leads home", async ({
  page,
  control,
}) => {
  await reachOrderCheckout(page, 'fara');
  await control.nextOrder({ category: 'SIGNUP', state: 'FAILED' });
  await orderButton(page).click();
  await expect(page.getByText(/maximum of 5 SIMs/)).toBeVisible(AFTER_ORDER);
  await expect(button(page, 'Retry')).toHaveCount(0);
  await expect(deliveryInfo(page)).toHaveCount(0);
  await pressBackKey(page);
  await expect(tab(page, 'home')).toBeVisible();
});

for (const route of ['finalOrder?orderID=D1', 'wellDone']) {
  test(`a link to ${route} shows no order`, async ({ page, control }) => {
    await signIn(page, 'dina', `/#signUp/${route}`);
    await expect(tab(page, 'home')).toBeVisible();
    expect(await control.requests('uuid')).toEqual([]);
  });
}

test('a session that resumes behind a link orders as its customer', async ({ page, control }) => {
  await signIn(page, 'dina', '/#signUp');
  await expect(heading(page, 'Order a SIM now with 3 simple steps!')).toBeVisible();
  await choosePlanAndNumber(page);
  await mapHasAddress(page);
  await nextButton(page).click();
  await confirmAddress(page);
  await takeDelivery(page, 'sameDay');
  await confirmOrder(page);
  expect(await walletOf(control, 'dina')).toBe(320);
});
