import type { Page } from '@playwright/test';

import { credentialsOf, expect, followLink, holdBack, loseNext, signIn, tab, test } from '../support';
import { homeButton, payButton, reachCheckout } from '../support/activation';
import { rankFirst } from '../support/dashboard';
import { backHomeButton } from '../support/lines';
import {
  answerCardForm,
  answerGateway,
  cardForm,
  gateway,
  loseOrders,
  methodRow,
  orderCategories,
  walletOf,
} from '../support/payments';
import { confirmButton, takePlan } from '../support/plans';
import { scan } from '../support/scan';
import { buyBooster, confirmDialog, offer, openTopUps, topUpOrders } from '../support/topUps';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({ hasText: text });
const cover = (page: Page) => page.getByText('Processing your request...');
const bought = (page: Page) => page.getByText('Your booster is active');

/** Opens the chooser for a booster as Chen, who has no card, credits or points. */
async function chooseForBooster(page: Page) {
  await openTopUps(page, 'chen', 'topUp');
  await buyBooster(page);
  await methodRow(page, 'bank').waitFor();
}

async function turnDuaBackOn(page: Page) {
  await signIn(page, 'chen');
  await button(page, 'Reactivate Now').click();
  await takePlan(page, 'Light 20GB');
  await confirmButton(page).click();
}

test('a booster is paid by bank after a failed try, and bought by itself', async ({ page, control, preview }) => {
  await chooseForBooster(page);
  await expect(page.getByRole('radio')).toHaveText([
    /Recommended/,
    'Online Banking',
    /Touch/,
    'GrabPay',
    'Boost',
    'Alipay',
  ]);
  await scan(page, 'the chooser');

  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Fail');
  await expect(page.getByText('Error: The bank has declined the payment.')).toBeVisible();
  await scan(page, 'the failure');
  await page.goBack();

  const release = await holdBack(page, /productOrder$/);
  await methodRow(page, 'bank').click();
  await expect(gateway(page).getByText('RM 12.72')).toBeVisible();
  await gateway(page).getByRole('combobox', { name: 'Bank' }).selectOption('Bank Teladan');
  await answerGateway(page, 'Pay');
  await expect(cover(page)).toBeVisible();
  await page.goBack();
  expect(await preview.route()).toBe('selectPaymentDuringTopUp');
  release();

  await expect(bought(page)).toBeVisible();
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
  expect(await walletOf(control, 'chen')).toBe(0);
  expect(await preview.state()).toMatchObject({ customer: { data: { wallet: { amount: 0 } } } });
});

test('two rows, the back key and the arrow start one payment, and leave it alone', async ({
  page,
  control,
  preview,
}) => {
  await chooseForBooster(page);
  const release = await holdBack(page, /directBankingOrderId/);
  await page
    .getByRole('radio')
    .evaluateAll(rows => rows.slice(1).forEach(row => row instanceof HTMLElement && row.click()));
  await expect(methodRow(page, 'bank')).toBeChecked();
  await expect(methodRow(page, 'card')).toBeDisabled();
  await page.goBack();
  await button(page, 'Back').click();
  release();

  await answerGateway(page, 'Pay');
  await expect(bought(page)).toBeVisible();
  expect(await preview.calls('paymentGateway.pay')).toHaveLength(1);
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
});

test('a booster that is refused after its payment is then bought from the wallet', async ({
  page,
  control,
  preview,
}) => {
  await control.nextOrder({ category: 'TOPUP', codes: ['RENEWAL_IN_PROGRESS'] });
  await chooseForBooster(page);
  await methodRow(page, 'eWallet').click();
  await answerGateway(page, 'Pay');
  await expect(toast(page, 'Your payment is safe in your credits')).toBeVisible();
  await expect(tab(page, 'home')).toBeVisible();
  expect(await walletOf(control, 'chen')).toBe(1272);

  await preview.navigate('topUp');
  await buyBooster(page);
  await expect(bought(page)).toBeVisible();
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP', 'TOPUP']);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test('a payment that the app cannot check is pending, and she is asked before she pays again', async ({
  page,
  control,
  preview,
}) => {
  await chooseForBooster(page);
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay, with a newer SDK');
  await expect(page.getByText('Your payment is pending')).toBeVisible();
  await backHomeButton(page).click();

  await preview.navigate('topUp');
  await buyBooster(page);
  const question = page.getByRole('dialog', { name: 'You have an unconfirmed payment' });
  await question.getByRole('button', { name: 'Pay Again' }).click();
  await expect(methodRow(page, 'bank')).toBeVisible();
  expect(await control.orders()).toEqual([]);
});

test('a payment that is confirmed late pays for the next try', async ({ page, control, preview }) => {
  await chooseForBooster(page);
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay, not confirmed yet');
  await expect(page.getByText('the money will be in your credits, ready for this purchase')).toBeVisible();
  await backHomeButton(page).click();

  await preview.navigate('topUp');
  await buyBooster(page);
  const question = page.getByRole('dialog', { name: 'You have an unconfirmed payment' });
  await question.waitFor();
  await scan(page, 'the question');
  await question.getByRole('button', { name: 'Wait' }).click();
  const [credit] = await control.orders();
  await control.endOrder(credit?.uuid ?? '', 'COMPLETED');

  await button(page, 'Pay').click();
  await confirmDialog(page);
  await expect(bought(page)).toBeVisible();
  expect(await preview.calls('paymentGateway.pay')).toHaveLength(1);
  expect(await orderCategories(control)).toEqual(['ACT', 'TOPUP']);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test('a chooser buys what it was opened for, even if the customer has followed a link and chosen something else', async ({
  page,
  control,
}) => {
  await chooseForBooster(page);
  await followLink(page, 'connected/powerPass');
  await offer(page, /12 hours/).click();
  await page.goBack();

  await methodRow(page, 'bank').click();
  await expect(gateway(page).getByText('RM 12.72')).toBeVisible();
  await answerGateway(page, 'Pay');
  await expect(bought(page)).toBeVisible();
  expect(await topUpOrders(control)).toEqual([['COMPLETED', 'TZDATA_5GB']]);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test('a purchase that the card is refused for can be paid in another way', async ({ page, control }) => {
  const { email } = credentialsOf('aina');
  const { accountWallet } = await control.customer(email);
  await control.changeCustomer(email, { accountWallet: { ...accountWallet, amount: 0 } });
  await openTopUps(page, 'aina', 'topUp');
  await control.nextOrder({ category: 'TOPUP', codes: ['PAYMENT_REFUSED'] });
  await buyBooster(page);
  await expect(toast(page, "We couldn't take the payment.")).toBeVisible();
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');
  await expect(bought(page)).toBeVisible();
  expect(await orderCategories(control)).toEqual(['TOPUP', 'ACT', 'TOPUP']);
});

test('every ending of the card form leaves a chooser that works', async ({ page, control }) => {
  await chooseForBooster(page);
  await methodRow(page, 'card').click();
  await cardForm(page).getByText('This is a rehearsal').waitFor();
  await scan(page, 'the card form');
  await answerCardForm(page, 'Cancel');
  await expect(methodRow(page, 'card')).toBeEnabled();
  await expect(page.getByRole('alert')).toHaveCount(0);

  for (const [ending, message] of [
    ['Card that is refused', undefined],
    ['Card that the bank declines', undefined],
    ['3-D Secure failed', "Your bank couldn't verify this card."],
    ['Other error', "Your payment didn't go through - SAMPLE_ERROR"],
  ] as const) {
    await methodRow(page, 'card').click();
    await answerCardForm(page, ending);
    await expect(heading(page, 'Payment Registration Failed!')).toBeVisible();
    if (message) await expect(toast(page, message)).toBeVisible();
    if (ending === 'Card that is refused') await scan(page, 'the issue page');
    await button(page, 'Try Another Method').click();
  }
  expect(await topUpOrders(control)).toEqual([]);

  await methodRow(page, 'card').click();
  await answerCardForm(page, 'PayPal');
  await expect(bought(page)).toBeVisible();
  expect(await orderCategories(control)).toEqual(['PAYMENT_MEAN', 'PAYMENT_MEAN', 'PAYMENT_MEAN', 'TOPUP']);
});

test("the chooser works on when a token or an order id can't be had, or a card's fate is unknown", async ({
  page,
  control,
}) => {
  await chooseForBooster(page);
  await control.answer({ path: 'paymentMean', status: 500 });
  await methodRow(page, 'card').click();
  await expect(page.getByRole('alert')).toBeVisible();

  await loseNext(page, { path: 'directBankingOrderId' });
  await methodRow(page, 'bank').click();
  await expect(toast(page, /connect|network|internet/i)).toBeVisible();

  const findOrders = await loseOrders(page);
  await methodRow(page, 'card').click();
  await answerCardForm(page, 'Visa card');
  await expect(page.getByText('nothing has been bought yet')).toBeVisible();
  await findOrders();

  await methodRow(page, 'eWallet').click();
  await answerGateway(page, 'Cancel');
  await expect(methodRow(page, 'bank')).toBeEnabled();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  expect(await orderCategories(control)).toEqual([]);
});

test('a line comes back on with a new card, and no credit', async ({ page, control }) => {
  await rankFirst(control, 'chen', '0123456712');
  await turnDuaBackOn(page);
  await methodRow(page, 'card').waitFor();
  await scan(page, 'the chooser');
  await methodRow(page, 'card').click();
  await answerCardForm(page, 'Visa card');
  await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB/);
  expect(await orderCategories(control)).toEqual(['PAYMENT_MEAN', 'CHANGEPLAN']);
});

test('a chooser whose credit has been made gives way to the page that opened it', async ({
  page,
  control,
  preview,
}) => {
  await rankFirst(control, 'chen', '0123456712');
  await control.nextOrder({ category: 'CHANGEPLAN', codes: ['RENEWAL_IN_PROGRESS'] });
  await turnDuaBackOn(page);
  await methodRow(page, 'bank').click();
  await answerGateway(page, 'Pay');
  await expect.poll(preview.route).toBe('changePlanFail');
  await expect(page.getByText('Your payment is safe in your credits')).toBeVisible();

  await preview.navigate('selectPaymentDuringTurnBackOn');
  await confirmButton(page).click();
  await expect(page.getByTestId('plan-summary')).toContainText(/20\sGB/);
  expect(await orderCategories(control)).toEqual(['ACT', 'CHANGEPLAN', 'CHANGEPLAN']);
  expect(await walletOf(control, 'chen')).toBe(0);
});

test.describe('an activation without a card', () => {
  test.beforeEach(async ({ page, control }) => {
    const { email } = credentialsOf('dina');
    const { customerConnected } = await control.customer(email);
    const paymentMeans = customerConnected.paymentMeans.filter(({ type }) => type !== 'BRAINTREE');
    await control.changeCustomer(email, { customerConnected: { ...customerConnected, paymentMeans } });
    await reachCheckout(page);
    await payButton(page).click();
  });

  test('is paid by e-wallet, and no notice lies over its result page', async ({ page, control, preview }) => {
    await control.nextOrder({ category: 'SIGNUP', state: 'IN_PROGRESS' });
    await methodRow(page, 'eWallet').waitFor();
    await scan(page, 'the chooser');
    await methodRow(page, 'eWallet').click();
    await answerGateway(page, 'Pay');
    await expect.poll(preview.route).toBe('eSimInstall');
    expect(await preview.state()).toMatchObject({ loadingStatus: { redirectAfterActivating: { isLoading: true } } });
    await expect(page.getByRole('dialog')).toBeHidden();

    const [activation] = await control.orders();
    await control.endOrder(activation?.uuid ?? '', 'COMPLETED');
    await button(page, 'Other device').click();
    await expect(homeButton(page)).toBeEnabled();
    expect(await orderCategories(control)).toEqual(['ACT', 'SIGNUP']);
    expect(await walletOf(control, 'dina')).toBe(850);
  });

  for (const pay of ['eWallet', 'card'] as const) {
    test(`returns to its checkout when it is refused after paying by ${pay}`, async ({ page, control, preview }) => {
      await control.nextOrder({ category: 'SIGNUP', codes: ['PLAN_EXPIRED_OFFER'] });
      await methodRow(page, pay).click();
      if (pay === 'card') await answerCardForm(page, 'Visa card');
      else await answerGateway(page, 'Pay');
      await expect.poll(preview.route).toBe('confirmPlanDuringActivate');

      await payButton(page).click();
      await expect.poll(preview.route).toBe('eSimInstall');
      expect(await orderCategories(control)).toEqual([pay === 'card' ? 'PAYMENT_MEAN' : 'ACT', 'SIGNUP', 'SIGNUP']);
    });
  }

  test('has an issue page of its own for a declined card, and goes on with another', async ({
    page,
    control,
    preview,
  }) => {
    await methodRow(page, 'card').click();
    await answerCardForm(page, 'Card that the bank declines');
    await expect(heading(page, 'Payment Registration')).toBeVisible();
    await scan(page, 'the issue page');
    await page.goBack();

    await methodRow(page, 'card').click();
    await answerCardForm(page, 'Visa card');
    await expect.poll(preview.route).toBe('eSimInstall');
    expect(await orderCategories(control)).toEqual(['PAYMENT_MEAN', 'PAYMENT_MEAN', 'SIGNUP']);
  });
});
