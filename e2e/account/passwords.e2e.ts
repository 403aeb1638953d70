import type { Page } from '@playwright/test';

import { expect, test } from '../support';
import { fillFields, STRONG_PASSWORD } from '../support/account';
import { credentialsOf } from '../support/customers';
import { scan } from '../support/scan';
import { openWelcome, signIn, signInLink, submitSignIn, tab } from '../support/session';

const aina = credentialsOf('aina');

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });

async function setNewPassword(page: Page, link: string, password: string) {
  await page.goto(link);
  await page.getByText('Choose a new password').waitFor();
  await fillFields(page, [password]);
  await button(page, 'Save Password').click();
}

test('a forgotten password is replaced through the mailed link, which works once', async ({ page, control }) => {
  await openWelcome(page);
  await signInLink(page).click();
  await page.getByRole('link', { name: 'Forgot your password?' }).click();
  await button(page, 'Send Reset Link').waitFor();
  await fillFields(page, [aina.email]);
  await button(page, 'Send Reset Link').click();
  await expect(page.getByText(`We've sent a link to ${aina.email}`)).toBeVisible();
  await expect(heading(page, 'Welcome Back')).toBeVisible();

  const link = (await control.mails(aina.email))[0]?.link ?? '';
  await setNewPassword(page, link, 'kelapa73');
  await expect(page.getByText('Choose a stronger password')).toBeVisible();
  await expect(page.getByTestId('lit-bar')).toHaveCount(3);
  await fillFields(page, [STRONG_PASSWORD]);
  await button(page, 'Save Password').click();
  await expect(heading(page, 'Password Changed')).toBeVisible();
  await scan(page, 'the result of a reset');
  await button(page, 'Sign In').click();
  await expect(heading(page, 'Welcome Back')).toBeVisible();

  await setNewPassword(page, link, `${STRONG_PASSWORD}-again`);
  await expect(heading(page, "We couldn't reset your password")).toBeVisible();
  await button(page, 'Go to Home').click();

  await signInLink(page).click();
  await submitSignIn(page, aina);
  await expect(page.getByText("That email and password don't match")).toBeVisible();
  await submitSignIn(page, { ...aina, password: STRONG_PASSWORD });
  await expect(tab(page, 'account')).toBeVisible();
});

for (const status of [undefined, 403]) {
  test(`a link without a token ends on the failure page (refused with ${status ?? 400})`, async ({ page, control }) => {
    if (status) await control.answer({ path: '/login/reset/password', status });
    await setNewPassword(page, '/#login/resetPasswordConfirmation', STRONG_PASSWORD);
    await expect(heading(page, "We couldn't reset your password")).toBeVisible();
  });
}

test('a refused request for a link keeps the page and the address', async ({ page, control }) => {
  await control.answer({ path: '/login/reset/password', status: 401 });
  await page.goto('/#login/resetPassword');
  await fillFields(page, [aina.email]);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue(aina.email);
});

test('a refused change of password leaves the customer signed in, and the next try succeeds', async ({
  page,
  control,
  preview,
}) => {
  const submit = button(page, 'Change Password');
  async function expectFailure() {
    await submit.click();
    await expect(heading(page, "We couldn't change your password")).toBeVisible();
    await button(page, 'Try again').click();
    await expect(page.getByRole('textbox').nth(1)).toHaveValue(STRONG_PASSWORD);
  }
  await signIn(page, 'aina');
  await preview.navigate('changePassword');

  await fillFields(page, ['not this one', 'kelapa73', 'kelapa73']);
  await expect(submit).toBeDisabled();
  await fillFields(page, ['not this one', STRONG_PASSWORD]);
  await expect(page.getByText("The passwords don't match")).toBeVisible();
  await expect(submit).toBeDisabled();
  await fillFields(page, ['not this one', STRONG_PASSWORD, STRONG_PASSWORD]);
  await expectFailure();

  await control.answer({ method: 'PATCH', path: '/login', status: 401 });
  await fillFields(page, [aina.password]);
  await expectFailure();

  await submit.click();
  await expect(heading(page, 'Password Changed')).toBeVisible();
  await scan(page, 'the result of a change');
});

test('the word lists come with the first form that rates a password, and no sooner', async ({ page }) => {
  const scripts: string[] = [];
  page.on('response', async response => {
    if (response.request().resourceType() === 'script') scripts.push(await response.text());
  });
  const hasWordLists = () => scripts.some(script => script.includes('passwords-common'));

  await openWelcome(page);
  await signInLink(page).click();
  await expect(heading(page, 'Welcome Back')).toBeVisible();
  expect(hasWordLists()).toBe(false);

  await page.goto('/#login/resetPasswordConfirmation');
  await expect.poll(hasWordLists).toBe(true);
});
