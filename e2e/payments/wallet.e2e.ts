import type { Page } from '@playwright/test';

import { expect, holdBack, signIn, tab, test } from '../support';
import { stopTheClock } from '../support/clock';
import { paymentRows, receiptValue } from '../support/history';
import {
  answerCardForm,
  answerGateway,
  gateway,
  loseOrders,
  openWalletForm,
  orderCategories,
  topUpWallet,
  walletForm,
  walletOf,
} from '../support/payments';
import { scan } from '../support/scan';

const CREDIT = { method: 'POST', path: '/private/v1/productOrder' };

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const snackbar = (page: Page) => page.getByText('Your credits have been topped up');

async function expectReceipt(page: Page, amount: string, method: string) {
  await expect(heading(page, 'Top-Up Successful')).toBeVisible();
  await expect(page.getByText(amount, { exact: true })).toBeVisible();
  await expect(receiptValue(page, 'Payment Method')).toHaveText(method);
  await expect(receiptValue(page, 'Transaction Number')).toHaveText(/\w{3}/);
  await expect(receiptValue(page, 'Date/Time')).toHaveText(/^\d\d\/\d\d\/20\d\d \d\d:\d\d:\d\d$/);
  await expect(receiptValue(page, 'Status')).toHaveText('Successful');
}

/** Leaves the receipt. Only then does the app show its notice about the credits. */
async function leaveReceipt(page: Page) {
  await button(page, 'OK').click();
  await expect(snackbar(page)).toBeVisible();
}

test('the registered account is chosen, the amount is checked, and RM 50 arrive', async ({ page, control }) => {
  await openWalletForm(page, 'imran');
  const form = walletForm(page);
  await expect(form.means).toContainText('*******ran@example.comPayPal account (Default)');
  await expect(form.amount).toBeFocused();
  for (const [typed, message] of [
    ['', /^Required/],
    ['4', /RM5 to RM200/],
    ['201', /RM5 to RM200/],
    ['10.555', /decimal/],
  ] as const) {
    await form.amount.fill(typed);
    await expect(page.getByRole('alert')).toHaveText(message);
    await expect(form.confirm).toBeDisabled();
  }
  await scan(page, 'the wallet form');
  // The app rewrites the Arabic digit, and the next one still goes behind it.
  await form.amount.fill('15');
  await form.amount.press('ArrowLeft');
  await page.keyboard.type('٢3');
  await expect(form.amount).toHaveValue('1235');
  // Some number pads have a comma instead of a point, and a key for a space.
  await form.amount.fill('12,50 ');
  await expect(form.amount).toHaveValue('12.50');
  await expect(form.confirm).toBeEnabled();

  await form.tile(50).click();
  await expect(form.amount).toHaveValue('50');
  await expect(form.tile(50)).toBeChecked();
  await form.confirm.click();
  await expectReceipt(page, '+RM50', 'PayPal account (Default)');
  await scan(page, 'the receipt');
  await leaveReceipt(page);
  expect(await orderCategories(control)).toEqual(['ACT']);
  expect(await walletOf(control, 'imran')).toBe(7000);
});

for (const [method, channel, name] of [
  ['bank', 'Bank Contoh', 'Online Banking'],
  ['eWallet', 'GrabPay', 'E-Wallet'],
] as const) {
  test(`a top-up by ${method} fails once, and is paid at the second try`, async ({ page, control, preview }) => {
    await openWalletForm(page, 'imran');
    await topUpWallet(page, 10.5, method);
    await expect(gateway(page).locator('form')).toContainText(new RegExp(`RM 10.50\\s+${channel}`));
    await scan(page, 'the gateway');
    await answerGateway(page, 'Fail');
    await expect(heading(page, "Top-up didn't go through")).toBeVisible();
    await expect(page.getByText('Error: The bank has declined the payment.')).toHaveCount(method === 'bank' ? 1 : 0);
    await scan(page, 'the failure');
    expect(await control.orders()).toEqual([]);

    await page.goBack();
    await expect(tab(page, 'home')).toBeVisible();
    await preview.navigate('creditWalletTopup');
    await topUpWallet(page, 10.5);
    await answerGateway(page, 'Pay');
    await expectReceipt(page, '+RM10.5', name);
    const [paid] = (await control.customer('imran@example.com')).paymentRequest;
    const number = method === 'bank' ? paid?.externalReference : paid?.transactionId;
    await expect(receiptValue(page, 'Transaction Number')).toHaveText(String(number));
    await leaveReceipt(page);
    expect(await orderCategories(control)).toEqual(['ACT']);
    expect(await walletOf(control, 'imran')).toBe(3050);
  });
}

test("a payment that isn't confirmed yet is pending, and its credits are told when they come", async ({
  page,
  control,
  preview,
}) => {
  await page.clock.install();
  await openWalletForm(page, 'imran');
  await topUpWallet(page, 10, 'bank');
  await answerGateway(page, 'Pay, not confirmed yet');
  await expect(heading(page, 'Your payment is pending')).toBeVisible();
  await expect(button(page, 'Back')).toBeHidden();
  await scan(page, 'the pending page');
  expect(await walletOf(control, 'imran')).toBe(2000);

  await button(page, 'Get Help').click();
  const help = page.getByRole('dialog', { name: 'Need Help?' });
  await help.waitFor();
  const [credit] = await control.orders();
  await control.endOrder(credit?.uuid ?? '', 'COMPLETED');
  await expect.poll(preview.state, { timeout: 20_000 }).toMatchObject({ orders: [{ phase: 'completed' }] });
  await page.clock.runFor(5000);
  await expect(help).toBeVisible();
  await page.keyboard.press('Escape');
  const notice = page.getByRole('dialog', { name: 'Your payment is in your credits' });
  await notice.getByRole('button', { name: 'OK' }).click({ timeout: 20_000 });
  await expect(tab(page, 'home')).toBeVisible();
  expect(await walletOf(control, 'imran')).toBe(3000);
});

test('Cancel, Escape and Back in an e-wallet each leave the form ready', async ({ page, control }) => {
  await openWalletForm(page, 'imran');
  const { confirm } = walletForm(page);
  await topUpWallet(page, 10, 'eWallet');
  const cancel = gateway(page).getByRole('button', { name: 'Cancel' });
  for (const leave of [() => cancel.click(), () => cancel.press('Escape'), () => page.goBack()]) {
    await cancel.click({ trial: true });
    await leave();
    await expect(page.getByRole('dialog')).toBeHidden();
    await confirm.click();
  }
  await cancel.waitFor();
  expect(await control.requests('/gateway/result')).toHaveLength(3);
  expect(await control.orders()).toEqual([]);
});

test('without a means nothing is paid, and a new card pays once it is registered', async ({ page, control }) => {
  await page.clock.install();
  await openWalletForm(page, 'chen');
  const form = walletForm(page);
  await form.amount.fill('20');
  await expect(form.confirm).toBeDisabled();
  await form.amount.press('Enter');
  await page.clock.runFor(1000);
  await expect(form.means).toBeEnabled();

  await topUpWallet(page, 20, 'card');
  await answerCardForm(page, 'Visa card');
  await expectReceipt(page, '+RM20', 'Credit/Debit Card');
  await leaveReceipt(page);
  expect(await orderCategories(control)).toEqual(['PAYMENT_MEAN', 'ACT']);
  expect(await walletOf(control, 'chen')).toBe(2000);
});

test('an unknown end is shown neither as failed nor as successful, and a refused top-up after it as failed', async ({
  page,
  control,
  preview,
}) => {
  async function again(ending: string) {
    await expect(heading(page, ending)).toBeVisible({ timeout: 20_000 });
    await expect(page.getByText(/failed|didn't go|successful/i).filter({ visible: true })).toHaveCount(0);
    await button(page, 'Back to Home').click();
    await expect(tab(page, 'home')).toBeVisible();
    await preview.navigate('creditWalletTopup');
  }
  /** The app asks first, because another credit is still in progress. */
  const payAgain = () => button(page, 'Pay Again').click();
  await openWalletForm(page, 'imran');

  await control.nextOrder({ state: 'IN_PROGRESS' });
  await topUpWallet(page, 10);
  await again("We're adding your credits");

  const findOrders = await loseOrders(page);
  await topUpWallet(page, 10, 'default');
  await payAgain();
  await again("We're adding your credits");
  await topUpWallet(page, 10, 'bank');
  await payAgain();
  await answerGateway(page, 'Pay');
  await again('Your payment is pending');
  await findOrders();

  // The app keeps asking the platform, and shows the credits by itself.
  const arrived = page.getByRole('dialog', { name: 'Your payment is in your credits' });
  await arrived.getByRole('button', { name: 'OK' }).click({ timeout: 20_000 });
  await control.nextOrder({ codes: ['PAYMENT_REFUSED'] });
  await topUpWallet(page, 10, 'default');
  await payAgain();
  await expect(heading(page, 'Top-Up Failed')).toBeVisible();
  await expect(page.getByText("Your credits haven't changed.")).toBeVisible();
  const sent = (await control.requests(CREDIT.path)).filter(({ method }) => method === 'POST');
  expect(sent).toHaveLength(3);
});

test('Enter and two presses of Confirm pay once, even if the form is opened again in between', async ({
  page,
  control,
  preview,
}) => {
  const release = await holdBack(page, /productOrder$/);
  await openWalletForm(page, 'imran');
  const form = walletForm(page);
  await expect(form.means).toContainText('PayPal');
  await form.amount.fill('10');
  await form.amount.press('Enter');
  await form.confirm.dblclick({ force: true });
  await expect.poll(() => orderCategories(control)).toEqual(['ACT']);

  await page.goBack();
  await expect(form.amount).toBeHidden();
  await preview.navigate('creditWalletTopup');
  await expect(form.confirm).toHaveAttribute('aria-busy', 'true');
  await expect(form.tile(20)).toBeDisabled();
  release();
  await expectReceipt(page, '+RM10', 'PayPal account (Default)');
  await leaveReceipt(page);
  expect(await orderCategories(control)).toEqual(['ACT']);
  expect(await walletOf(control, 'imran')).toBe(3000);
});

test('leaving the form right after the press pays nothing', async ({ page, control, preview }) => {
  await page.clock.install();
  await openWalletForm(page, 'imran');
  await expect(walletForm(page).means).toContainText('PayPal');
  await stopTheClock(page);
  await topUpWallet(page, 10);
  await expect(walletForm(page).confirm).toHaveAttribute('aria-busy', 'true');
  await button(page, 'Back').click();
  await page.clock.runFor(2000);
  expect(await preview.state()).toMatchObject({ selectPayment: { amount: null } });
  expect(await control.orders()).toEqual([]);
});

test("a second receipt never shows the first one's number, and leads to the new balance", async ({ page, control }) => {
  const number = receiptValue(page, 'Transaction Number');
  const listed = async () => (await control.customer('imran@example.com')).paymentRequest.at(-1)?.transactionId ?? '';
  await openWalletForm(page, 'imran');
  await topUpWallet(page, 10);
  await heading(page, 'Top-Up Successful').waitFor();
  await expect(number).toHaveText(await listed());
  await leaveReceipt(page);
  await expect(tab(page, 'payments')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Credits RM30.00')).toBeVisible();
  await expect(paymentRows(page)).toHaveText([/^Credits Top-Up\+RM10PAYPAL/]);

  const release = await holdBack(page, '**/paymentRequest*');
  await button(page, 'Top Up Credits').click();
  await topUpWallet(page, 5);
  await expect(number).toHaveText(/^REF-/);
  release();
  await expect(number).toHaveText(await listed());
  await page.goBack();
  await expect(snackbar(page)).toBeVisible();
  await expect(button(page, 'Credits RM35.00')).toBeVisible();
});

test("without the platform's answer there is no receipt", async ({ page, preview }) => {
  await signIn(page, 'imran');
  await preview.navigate('walletSuccess', { amount: 1000 });
  await expect(heading(page, "Top-up didn't go through")).toBeVisible();
  await expect(page.getByText('+RM10')).toBeHidden();
  await page.goBack();
  await expect(tab(page, 'home')).toHaveAttribute('aria-selected', 'true');
});

test('a customer who leaves the form while its answers are slow is asked nothing, and pays nothing', async ({
  page,
  control,
}) => {
  await openWalletForm(page, 'aina');
  await control.nextOrder({ category: 'ACT', state: 'IN_PROGRESS' });
  await topUpWallet(page, 10);
  await button(page, 'Back to Home').click({ timeout: 30_000 });

  await openWalletForm(page, 'aina');
  const letThrough = await holdBack(page, /private\/v1\/productOrder$/);
  await topUpWallet(page, 10);
  await expect(walletForm(page).confirm).toBeDisabled();
  await page.goBack();
  await letThrough();
  await expect(walletForm(page).amount).toBeHidden();
  await page.waitForTimeout(1000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await orderCategories(control)).toEqual(['ACT']);
});
