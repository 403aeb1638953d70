import { expect, signIn, test } from '../support';
import { setFast } from '../support/clock';
import { confirmDialog, offer, openTopUps } from '../support/topUps';

test('a card that was removed is gone at once on a phone that is two seconds slow', async ({ page, control }) => {
  await setFast(page, -2);
  await signIn(page, 'aina', '/#connected/managePayments');
  await page.getByRole('button', { name: 'Options for VISA - 1111' }).click();
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'No Payment Method Yet' })).toBeVisible({ timeout: 1500 });
  expect(await control.orders()).toHaveLength(1);
});

test('a pass of three hours is on the first page of a phone whose clock is eight hours fast', async ({ page }) => {
  await setFast(page, 8 * 3600);
  await openTopUps(page, 'imran', 'powerPass');
  await offer(page, /3 hours/).click();
  await page.getByRole('button', { name: 'Buy', exact: true }).click();
  await confirmDialog(page);
  await expect(page.getByText('Your Power Pass is activated!')).toBeVisible();
  await expect(page.getByRole('listitem').filter({ hasText: /Power Pass/ })).toContainText(
    /expires in (2 hrs 59 mins|3 hrs)/,
  );
});
