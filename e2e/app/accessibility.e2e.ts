import type { Page } from '@playwright/test';

import {
  credentialsOf,
  expect,
  openWelcome,
  signIn,
  signInButton,
  signInLink,
  submitSignIn,
  tab,
  test,
} from '../support';
import { avatar } from '../support/account';
import { lineShown } from '../support/dashboard';
import { scan } from '../support/scan';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** Returns the names of the controls that the Tab key reaches in one round, in the order of the page. */
async function tabStops(page: Page) {
  const nextStop = async () => {
    await page.keyboard.press('Tab');
    return page.evaluate(() => {
      const control = document.activeElement;
      return control && control !== document.body ? (control.ariaLabel ?? control.textContent) : null;
    });
  };
  while ((await nextStop()) !== null);
  const names: string[] = [];
  for (let name = await nextStop(); name !== null; name = await nextStop()) names.push(name);
  return names;
}

test('the keyboard alone signs in, and Tab never walks into a covered page', async ({ page }) => {
  const { email, password } = credentialsOf('aina');
  await openWelcome(page);
  await signInLink(page).press('Enter');
  await page.getByRole('link', { name: /Forgot/ }).press('Enter');
  await expect(page.getByRole('heading', { name: /Forgot/ })).toBeVisible();
  expect(await tabStops(page)).toEqual(['Back', 'Email address', expect.any(String)]);

  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await page.getByRole('textbox', { name: 'Password' }).waitFor();
  await page.getByRole('textbox', { name: 'Email address' }).focus();
  await page.keyboard.type(`${email}\n${password}\n`);
  await lineShown(page);

  await tab(page, 'account').press('Enter');
  await avatar(page).waitFor();
  const stops = await tabStops(page);
  expect(stops).toContain('Sign out');
  expect(stops.join()).not.toContain('Notifications');
});

for (const mode of ['light', 'dark']) {
  test(`the pages from the first start to the profile keep the accessibility rules (${mode})`, async ({ page }) => {
    test.slow();
    await page.addInitScript(value => localStorage.setItem('APP_THEME', value), mode);
    await page.goto('/');
    await page.getByRole('button', { name: 'Skip' }).waitFor();
    await scan(page, 'onboarding');

    await page.getByRole('button', { name: 'Skip' }).click();
    await signInLink(page).waitFor();
    await scan(page, 'welcome');

    await signInLink(page).click();
    await signInButton(page).click();
    await scan(page, 'sign-in with messages');

    await submitSignIn(page, credentialsOf('aina'));
    await lineShown(page);
    await tab(page, 'account').click();
    await avatar(page).waitFor();
    await scan(page, 'profile');
  });
}

/** Pages that no link opens and no other test scans, each with words that it shows. */
const SIDE_PAGES = [
  ['connected', 'selectPaymentDuringCreditWallet', 'Online Banking'],
  ['signUp', 'editCustomiseValidityDuringSignUp', 'Stay Longer, Pay Less'],
  ['signUp', 'registerPaymentDetails', 'Pay by card'],
  ['signUp', 'cardRegistrationIssueDuringSignUp', 'Try Another Method'],
  ['activate', 'editCustomiseValidityDuringActivate', 'Stay Longer, Pay Less'],
  ['activate', 'registerPaymentDetailsDuringActivate', 'Pay by card'],
  ['activate', 'swapSimFailed', 'Oops! Something went wrong.'],
] as const;

test('the pages that no other test scans keep the accessibility rules', async ({ page, preview }) => {
  test.slow();
  await signIn(page, 'aina');
  await lineShown(page);
  for (const [navigator, screen, words] of SIDE_PAGES) {
    await preview.navigate(navigator, { screen });
    await expect.poll(preview.route).toBe(screen);
    await page.getByText(words).filter({ visible: true }).last().waitFor();
    await scan(page, screen);
  }
});
