import type { Page } from '@playwright/test';

import { expect, holdBack, test } from '../support';
import { allowance, lineButton } from '../support/dashboard';
import { chooseFromMenu, confirmButton, dialog, lineRow, openLines, openMenu } from '../support/lines';
import { scan } from '../support/scan';

const rows = (page: Page) => page.getByRole('radio');
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).click();

async function rename(page: Page, line: string, name: string) {
  await chooseFromMenu(page, line, 'rename');
  await dialog(page).getByRole('textbox').fill(name);
  await confirmButton(page).click();
}

test('a chosen line is the dashboard’s, and stays first when lines are renamed', async ({ page, control }) => {
  await openLines(page, 'aina');
  await expect(rows(page)).toHaveText([/^Mine/, /^Line 2/, /^Tablet/]);
  await expect(lineRow(page, 'Mine')).toBeChecked();
  await scan(page, 'the list of lines');

  await lineRow(page, 'Line 2').click();
  await expect(lineRow(page, 'Line 2')).toBeChecked();
  await goBack(page);
  await expect(lineButton(page).first()).toContainText('+60 11 2345 6702');
  await expect(allowance(page, 'Hotspot')).toBeVisible();

  await lineButton(page).last().click();
  await rename(page, 'Mine', 'Work');
  await expect(lineRow(page, 'Work')).toBeVisible();
  await rename(page, 'Tablet', 'Slate');
  await expect(lineRow(page, 'Slate')).toBeVisible();

  await page.goto('about:blank');
  await page.goto('/#connected/lineSelector');
  await expect(rows(page)).toHaveText([/^Line 2.*6702/, /^Work/, /^Slate/]);
  await expect(lineRow(page, 'Line 2')).toBeChecked();

  await control.answer({ method: 'PATCH', path: 'customerPreference', status: 500 });
  await rename(page, 'Work', 'Refused');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(rows(page)).toHaveText([/^Line 2/, /^Work/, /^Slate/]);
});

test('a name has at most 25 characters, and an empty one gives the default', async ({ page }) => {
  await openLines(page, 'aina');
  await openMenu(page, 'Mine');
  await scan(page, 'the menu of a line');
  await dialog(page).getByRole('button', { name: 'Rename' }).click();
  const field = dialog(page).getByRole('textbox');
  await expect(field).toHaveValue('Mine');

  // The space that a keyboard leaves on a small phone.
  await page.setViewportSize({ width: 360, height: 340 });
  await field.fill('x'.repeat(26));
  await expect(dialog(page).getByRole('alert')).toContainText('maximum 25 character limit');
  await expect(confirmButton(page)).toBeDisabled();
  for (const part of [field, confirmButton(page)]) await expect(part).toBeInViewport({ ratio: 1 });
  await scan(page, 'the rename dialog');

  await field.fill('x'.repeat(25));
  await expect(confirmButton(page)).toBeEnabled();
  await field.fill('');
  await field.press('Enter');
  await expect(lineRow(page, 'Line 1')).toContainText('6701');
});

test('a name can be composed in Chinese', async ({ page }) => {
  await openLines(page, 'aina');
  await chooseFromMenu(page, 'Mine', 'rename');
  await dialog(page).getByRole('textbox').fill('');
  const tools = await page.context().newCDPSession(page);
  // An iPhone puts U+2006 between the syllables.
  for (const text of ['ji', 'ji\u2006l', 'ji\u2006long\u2006po'])
    await tools.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  await page.keyboard.insertText('吉隆坡');
  await confirmButton(page).click();
  await expect(lineRow(page, '吉隆坡')).toBeVisible();
});

test('lines that could not be read are never shown as "no lines"', async ({ page }) => {
  const release = await holdBack(page, '**/private/v1/resource', { status: 500 });
  await openLines(page, 'aina');
  await expect(page.getByRole('heading', { name: 'My Lines' })).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeVisible();

  release();
  const tryAgain = page.getByRole('button', { name: /Try again/i });
  await tryAgain.waitFor();
  await page.unroute('**/private/v1/resource');
  await tryAgain.click();
  await expect(rows(page)).toHaveCount(3);
});

test('the activate option tells the activation what the SIM is for', async ({ page, preview }) => {
  await openLines(page, 'aina');
  const answers: [string[], string, string][] = [
    [['My existing SIM'], 'swapSim', '50001'],
    [['New SIM', '6704', 'Activate'], 'activeSelectedPlan', '50004'],
  ];
  for (const [presses, nextAction, currentSubscription] of answers) {
    await lineRow(page, 'Mine').waitFor();
    await page.getByRole('button', { name: 'Activate a SIM' }).click();
    for (const name of presses) {
      await dialog(page)
        .getByText(new RegExp(`${name}$`))
        .last()
        .click();
    }
    await expect.poll(preview.route).toBe('selectSimType');
    expect(await preview.state()).toMatchObject({ manageLines: { nextAction }, dashboard: { currentSubscription } });
    await goBack(page);
  }
});
