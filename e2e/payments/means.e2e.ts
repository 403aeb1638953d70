import type { Page } from '@playwright/test';

import { expect, signIn, test } from '../support';
import { answerCardForm, cardForm, orderCategories } from '../support/payments';
import { scan } from '../support/scan';

const CARD = '4111 XXXX XXXX 1111';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function askToRemove(page: Page) {
  await button(page, 'Options for VISA - 1111').click();
  await expect(button(page, 'Set as Default')).toBeDisabled();
  await button(page, 'Remove').click();
  await expect(page.getByRole('dialog')).toContainText('Your payment method (VISA - 1111) will be removed.');
}

test.beforeEach(({ page }) => signIn(page, 'aina', '/#connected/managePayments'));

test('a card is removed only when that is confirmed, and PayPal takes its place', async ({ page, control }) => {
  await expect(page.getByText(CARD).locator('..')).toHaveText(`${CARD}VISA | EXP 12/30Default`);
  await scan(page, 'the means');
  await askToRemove(page);
  await button(page, 'Cancel').click();
  expect(await control.orders()).toEqual([]);

  await askToRemove(page);
  await button(page, 'Confirm').click();
  await expect(page.getByRole('heading', { name: 'No Payment Method Yet' })).toBeVisible();
  expect(await orderCategories(control)).toHaveLength(1);
  await scan(page, 'no means');

  await button(page, 'Add Payment Method').last().click();
  await answerCardForm(page, 'PayPal');
  await expect(page.getByText(/^\*{7}\w+@example\.com$/).locator('..')).toHaveText(/PayPalDefault$/);
});

test('after a refused removal and a missing token the page works on', async ({ page, control }) => {
  const toast = page.getByRole('alert').filter({ hasText: 'Error' });
  await control.nextOrder({ codes: ['REFUSED'] });
  await askToRemove(page);
  await button(page, 'Confirm').click();
  await expect(toast).toContainText(/payment method/i);
  await expect(page.getByText(CARD)).toBeVisible();
  await button(page, 'Cancel').click();

  await control.answer({ path: '/paymentMean/type/', status: 200, body: null });
  await button(page, 'Add Payment Method').click();
  await expect(toast).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Add Payment Method').click();
  await expect(cardForm(page).getByText('Cancel')).toBeVisible();
});
