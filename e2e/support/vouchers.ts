import type { Page } from '@playwright/test';

import type { SampleCustomer } from './customers';
import { signIn } from './session';

/** The cards show a voucher's label, not its code. */
const labels = {
  WELCOME5: 'RM5 off',
  HORSE2026: 'RM8 off',
  PLAN10: 'RM10 off a plan',
  BIG100: 'RM100 off',
  MINE5: 'RM5 off my line',
  LATE10: 'RM10 off, too late',
};

export type SampleVoucher = keyof typeof labels;

export const voucherCard = (page: Page, code: SampleVoucher) =>
  page.getByRole('article', { name: labels[code], exact: true });

export const termsLink = (page: Page, code: SampleVoucher) => voucherCard(page, code).getByRole('link');

export const openVouchers = (page: Page, customer: SampleCustomer) => signIn(page, customer, '/#connected/vouchers');

/** The row for vouchers on a purchase page. */
export const voucherRow = (page: Page) => page.getByRole('button', { name: /Use voucher or code|Guna baucar/ });

/** Picks a voucher in the list, from a purchase page and back. If the voucher was picked already, this removes it. */
export async function pickVoucher(page: Page, code: SampleVoucher) {
  await voucherRow(page).click();
  await voucherCard(page, code).getByRole('radio').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
}
