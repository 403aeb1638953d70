import { expect, test } from '../support';
import { activationOrders, payButton, startActivation } from '../support/activation';
import { scan } from '../support/scan';
import { confirmDialog } from '../support/topUps';
import { pickVoucher, voucherRow } from '../support/vouchers';

test('at the checkout of a first line, a voucher replaces the activation bonus', async ({ page, control }) => {
  const { voucher } = await control.customer('aina@example.com');
  await control.changeCustomer('gita@example.com', { voucher });
  const row = (title: string) => page.getByText(title, { exact: true }).filter({ visible: true }).last();

  await startActivation(page, 'gita', { sim: 'card' });
  await page.getByRole('dialog').getByRole('radio', { name: /6741/ }).click();
  await page.getByRole('button', { name: 'Activate', exact: true }).click();
  for (const title of ['Extra 5GB', 'Activation Bonus 5 GB', 'Extra data']) await expect(row(title)).toBeVisible();
  await scan(page, 'the bonuses');

  await pickVoucher(page, 'HORSE2026');
  await expect(voucherRow(page)).toContainText('RM8 OFF');
  for (const title of ['Activation Bonus 5 GB', 'Extra data']) await expect(row(title)).toBeHidden();
  await expect(row('Extra 5GB')).toBeVisible();

  await page.getByRole('button', { name: 'Remove Bonus' }).click();
  await confirmDialog(page);
  await expect(row('Activation Bonus 5 GB')).toBeVisible();
  await expect(payButton(page)).toBeEnabled();
  expect(await activationOrders(control)).toEqual([]);
});
