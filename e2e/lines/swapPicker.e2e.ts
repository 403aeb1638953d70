import { expect, nextButton, test } from '../support';
import { confirmButton, dialog, lineRow, startSwap } from '../support/lines';
import { orderCategories } from '../support/payments';
import { scan } from '../support/scan';

// The tests of the activation cover the whole swap.

test('an identity that runs out while the question is open is checked again', async ({ page, control, preview }) => {
  await startSwap(page, 'fara');
  await page.getByRole('radio', { name: /Physical SIM/ }).click();
  await nextButton(page).click();
  await page.getByRole('textbox').fill('896000000000000099');
  await nextButton(page).click();
  await lineRow(page, 'Slow').click();
  await scan(page, 'the picker of a swap');
  await nextButton(page).click();
  await expect(dialog(page)).toContainText('+60 12 345 6733');

  await page.clock.setFixedTime(Date.now() + 6 * 60_000);
  await confirmButton(page).click();
  await expect.poll(preview.route).toBe('identityRequirementsSimSwap');
  await expect(dialog(page)).toBeHidden();
  await scan(page, 'the introduction of the check');
  expect(await orderCategories(control)).not.toContain('CHANGE_RESOURCE');
});
