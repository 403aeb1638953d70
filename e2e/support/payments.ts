import type { Page } from '@playwright/test';

import { isRecord } from '../../devserver/input';
import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';
import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.
const methodNames = {
  default: /\((Default|Utama)\)/,
  card: /^(Card or PayPal|Kad atau PayPal)/,
  bank: /^(Online Banking|Perbankan Dalam Talian)/,
  eWallet: /^GrabPay/,
};

export type Method = keyof typeof methodNames;

/** A row of the payment chooser. */
export const methodRow = (page: Page, method: Method) => page.getByRole('radio', { name: methodNames[method] });

export const gateway = (page: Page) => page.frameLocator('iframe[title="Payment gateway"]');

export const answerGateway = (
  page: Page,
  name: 'Pay' | 'Pay, not confirmed yet' | 'Pay, with a newer SDK' | 'Fail' | 'Cancel',
) => gateway(page).getByRole('button', { name, exact: true }).click();

export const cardForm = (page: Page) => page.frameLocator('iframe[title="Card form"]');

/** Presses a button of the card form, such as "Visa card" or "Card that the bank declines". */
export const answerCardForm = (page: Page, name: string) =>
  cardForm(page).getByRole('button', { name, exact: true }).click();

export const walletForm = (page: Page) => ({
  amount: page.getByRole('textbox', { name: /^(Enter an Amount|Masukkan Jumlah)$/ }),
  tile: (ringgit: number) => page.getByRole('radio', { name: `RM ${ringgit}`, exact: true }),
  means: page.getByTestId('wallet-means'),
  confirm: page.getByRole('button', { name: /^(Confirm Top-Up|Sahkan Tambah Nilai)$/ }),
});

export async function openWalletForm(page: Page, customer: SampleCustomer) {
  await signIn(page, customer, '/#connected/creditWalletTopup');
  await walletForm(page).amount.waitFor();
}

/** Fills in the open wallet form and confirms it. Without a method, the one that the form has chosen pays. */
export async function topUpWallet(page: Page, ringgit: number, method?: Method) {
  const form = walletForm(page);
  await form.amount.fill(String(ringgit));
  if (method) {
    await form.means.click();
    await methodRow(page, method).click();
  }
  await form.confirm.click();
}

/** Loses every order, and every read of the list of orders, until the returned function is called. */
export async function loseOrders(page: Page) {
  const address = /\/private\/v1\/productOrder$/;
  await page.route(address, route => route.abort());
  return () => page.unroute(address);
}

/** Returns the customer's credits on the platform, in cents. */
export const walletOf = async (control: Control, customer: SampleCustomer) =>
  (await control.customer(credentialsOf(customer).email)).accountWallet.amount;

/** Returns the categories of the orders, oldest first. Orders that only check a code don't count. */
export async function orderCategories(control: Control) {
  const orders = (await control.orders()).filter(({ held }) => !held).reverse();
  return orders.map(({ order }) => (isRecord(order) ? order.category : undefined));
}
