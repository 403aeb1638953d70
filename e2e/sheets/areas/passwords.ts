/*
 * Brings the app to the screens for resetting and changing a password. Resetting works signed out,
 * by opening login routes directly; changing needs a signed-in customer and a jump through
 * preview. Both go through submit, which fills the fields in order and presses Enter, and result,
 * which waits for the form to go away.
 */
import type { Page } from '@playwright/test';

import { fillFields, STRONG_PASSWORD } from '../../support/account';
import { credentialsOf } from '../../support/customers';
import { signIn } from '../../support/session';
import type { SheetScreen, SheetScreens, Stage } from '../types';

const aina = credentialsOf('aina');

/**
 * Holds for success and failure alike, because either ending replaces the form. It says nothing
 * about which one came.
 */
const result = (page: Page) => page.getByRole('textbox').first().waitFor({ state: 'hidden' });

async function open(page: Page, route: string) {
  await page.goto(`/#login/${route}`);
  // Without first(), this wait fails if the route shows more than one text field, so it only suits
  // forms with a single one.
  await page.getByRole('textbox').waitFor();
}

const newPassword = (password: string): SheetScreen => ({
  async reach({ page }) {
    await open(page, 'resetPasswordConfirmation');
    await page.getByRole('textbox').fill(password);
    // Leaves the field without submitting, so the page shows its judgement of the password and
    // stays on the form.
    await page.getByRole('textbox').blur();
  },
});

async function submit(page: Page, values: readonly string[]) {
  await fillFields(page, values);
  await page.keyboard.press('Enter');
}

async function askForLink(page: Page) {
  await open(page, 'resetPassword');
  await submit(page, [aina.email]);
  // The address typed into the field does not count as page text, so this passes only once the
  // page itself repeats it after sending.
  await page.getByText(aina.email).waitFor();
}

async function openChange({ page, preview }: Stage) {
  await signIn(page, 'aina');
  await preview.navigate('changePassword');
  await page.getByRole('textbox').first().waitFor();
}

const change = (current: string): SheetScreen => ({
  async reach(stage) {
    await openChange(stage);
    await submit(stage.page, [current, STRONG_PASSWORD, STRONG_PASSWORD]);
    await result(stage.page);
  },
});

export const screens: SheetScreens = {
  request: { reach: ({ page }) => open(page, 'resetPassword') },
  requested: { reach: ({ page }) => askForLink(page) },
  newEmpty: { reach: ({ page }) => open(page, 'resetPasswordConfirmation') },
  newVeryWeak: newPassword('P@ssword'),
  newWeak: newPassword('kelapa'),
  newSoSo: newPassword('kelapa73'),
  newGood: newPassword('kelapa-73x'),
  newGreat: newPassword(STRONG_PASSWORD),
  resetDone: {
    async reach({ page, control }) {
      await askForLink(page);
      // The mail exists only because askForLink ran first. Its link opens the form here, whereas
      // resetFailed goes to the same form without one.
      const [mail] = await control.mails(aina.email);
      await page.goto(mail?.link ?? '');
      await page.getByRole('textbox', { name: /^(Password|Kata laluan)$/ }).fill(STRONG_PASSWORD);
      await page.keyboard.press('Enter');
      await result(page);
    },
  },
  resetFailed: {
    async reach({ page }) {
      await open(page, 'resetPasswordConfirmation');
      await submit(page, [STRONG_PASSWORD]);
      await result(page);
    },
  },
  change: { reach: openChange },
  changeErrors: {
    async reach(stage) {
      await openChange(stage);
      // Leaves the current password empty and repeats the new one wrongly: 'abc' against
      // 'abcabcabc'. There is no wait for a result, as the form stays.
      await submit(stage.page, ['', 'abcabcabc', 'abc']);
    },
  },
  changeDone: change(aina.password),
  changeFailed: change('not this one'),
};
