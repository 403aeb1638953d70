import type { Page } from '@playwright/test';

import { credentialsOf, type SampleCustomer } from './customers';

// The contact sheets take these roads in both languages.
const SIGN_IN = /^(Sign In|Log Masuk)$/i;
const SIGN_OUT = /^(Sign out|Log keluar)$/i;

/** Only the welcome screen has it. */
export const signInLink = (page: Page) => page.getByRole('link', { name: SIGN_IN });

export const signInButton = (page: Page) => page.getByRole('button', { name: SIGN_IN });

export const tab = (page: Page, name: 'home' | 'payments' | 'help' | 'account') => {
  const names = { home: /Home|Utama/, payments: /Payment|Bayaran/, help: /Help|Bantuan/, account: /Account|Akaun/ };
  return page.getByRole('tab', { name: names[name] });
};

/** Holds for every load that follows. */
export const skipOnboarding = (page: Page) =>
  page.addInitScript(() => {
    if (window === top && location.protocol.startsWith('http')) localStorage.setItem('HAS_ALREADY_OPENED_APP', 'true');
  });

/** A start that isn't the first one. `path` is "/ios" for that system, and may carry a link: "/#connected/profile". */
export async function openWelcome(page: Page, path = '/') {
  await skipOnboarding(page);
  await page.goto(path);
  await signInLink(page).waitFor();
}

export async function submitSignIn(page: Page, { email, password }: { email: string; password: string }) {
  await page.getByRole('textbox', { name: /^(Email address|Alamat e-mel)$/ }).fill(email);
  await page.getByRole('textbox', { name: /^(Password|Kata laluan)$/ }).fill(password);
  await signInButton(page).click();
}

/** Ends when the tabs stand; the dashboard may still be loading. */
export async function signInFromWelcome(page: Page, customer: SampleCustomer) {
  await signInLink(page).click();
  await submitSignIn(page, credentialsOf(customer));
  await page.getByRole('tab', { includeHidden: true }).first().waitFor({ state: 'attached' });
}

/** The road that a person takes from the start to the dashboard. */
export async function signIn(page: Page, customer: SampleCustomer, path = '/') {
  await openWelcome(page, path);
  await signInFromWelcome(page, customer);
}

/** From any tab to the welcome screen. */
export async function signOut(page: Page) {
  await tab(page, 'account').click();
  await page.getByRole('button', { name: SIGN_OUT }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Confirm|Sahkan)$/i })
    .click();
  await signInLink(page).waitFor();
}

/** Puts the app in the background and brings it back. */
export async function leaveAndReturn(page: Page) {
  for (const value of ['hidden', 'visible']) {
    await page.evaluate(state => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, value);
  }
}
