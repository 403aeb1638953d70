import type { Page } from '@playwright/test';

import type { SampleCustomer } from './customers';
import { signIn, tab } from './session';

/** The rows of the page in front. */
export const paymentRows = (page: Page) => page.getByRole('button').and(page.getByTestId('payment'));

export async function openHub(page: Page, customer: SampleCustomer) {
  await signIn(page, customer);
  await tab(page, 'payments').click();
  await page.getByTestId('payment-means').waitFor();
}

export const openHistory = (page: Page, customer: SampleCustomer) => signIn(page, customer, '/#connected/paymentsList');

/** Scrolls down until the list has a row with this text. */
export async function scrollToPayment(page: Page, text: string | RegExp) {
  const row = paymentRows(page).filter({ hasText: text }).first();
  await paymentRows(page).first().waitFor();
  while ((await row.count()) === 0) {
    const shown = await paymentRows(page).count();
    await paymentRows(page).last().scrollIntoViewIfNeeded();
    await paymentRows(page).nth(shown).waitFor();
  }
  await row.scrollIntoViewIfNeeded();
  return row;
}

/** The value beside a label, on a receipt or on the page of a payment. */
export const receiptValue = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).filter({ visible: true }).locator('+ *');

// The contact sheets use these helpers in English and Malay.
const STATEMENT = /^(Email my statement|E-melkan penyata saya)$/;

export const statementSheet = (page: Page) => page.getByRole('dialog', { name: STATEMENT });

export async function openStatementSheet(page: Page) {
  await page.getByRole('button', { name: STATEMENT }).click();
  await statementSheet(page).waitFor();
}

export async function sendStatement(page: Page) {
  await statementSheet(page).getByRole('button', { name: STATEMENT }).click();
  await page.getByRole('button', { name: /^(Send|Hantar)$/ }).click();
}
