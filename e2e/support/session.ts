import type { Page } from '@playwright/test';

import { PUBLIC_ROOT } from '../../devserver/http/paths';
import { credentialsOf, type SampleCustomer } from './customers';
import { previewOf } from './preview';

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

/** Holds for every load that follows: the device says that the splash has had its time. */
export const skipSplash = (page: Page) => previewOf(page).answer('launchScreen.timeShown', 60_000);

/**
 * A cold start that isn't the first one, without the splash's wait.
 * `path` is "/ios" for that system, and may carry a link: "/#connected/profile".
 */
export async function openApp(page: Page, path = '/') {
  await skipOnboarding(page);
  await skipSplash(page);
  // An address that differs only in its fragment would load nothing.
  if (page.url() !== 'about:blank') await page.goto('about:blank');
  await page.goto(path);
}

export async function openWelcome(page: Page, path = '/') {
  await openApp(page, path);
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

/** The road that a person takes from the welcome screen to the dashboard. */
export async function signInByHand(page: Page, customer: SampleCustomer, path = '/') {
  await openWelcome(page, path);
  await signInFromWelcome(page, customer);
}

/** Signs in at the platform, past the app. */
export async function tokenOf(page: Page, customer: SampleCustomer, path = '/') {
  const login = `${PUBLIC_ROOT}/login/jwt`;
  const address = URL.canParse(path) ? new URL(login, path).href : login;
  const answer = await page.request.post(address, { data: credentialsOf(customer) });
  const { authorization } = answer.headers();
  if (!authorization) throw new Error(`"${customer}" could not sign in: ${answer.status()}`);
  return authorization;
}

/** The next start finds the token of an earlier sign-in. Once only, so that a sign-out holds over a reload. */
export async function storeSignIn(page: Page, customer: SampleCustomer, path = '/') {
  const authorization = await tokenOf(page, customer, path);
  await page.addInitScript(token => {
    if (window !== top || !location.protocol.startsWith('http') || localStorage.getItem(`used ${token}`)) return;
    localStorage.setItem(`used ${token}`, 'true');
    localStorage.setItem('vlmr.bearerToken', token);
  }, authorization);
}

/** The quick road: starts signed in. Ends when the tabs stand, or the page of a link outside them. */
export async function signIn(page: Page, customer: SampleCustomer, path = '/') {
  await storeSignIn(page, customer, path);
  await openApp(page, path);
  if (/#(?!connected)/.test(path)) {
    await page.waitForFunction(() => Object(window.preview?.getState?.()).auth?.token);
  } else {
    await page.getByRole('tab', { includeHidden: true }).first().waitFor({ state: 'attached' });
  }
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

/** A link that reaches the running app: "connected/orders". */
export const followLink = (page: Page, path: string) => page.evaluate(link => void (location.hash = link), path);

/** Puts the app in the background, or brings it back. */
export const setVisibility = (page: Page, value: DocumentVisibilityState) =>
  page.evaluate(state => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);

export async function leaveAndReturn(page: Page) {
  await setVisibility(page, 'hidden');
  await setVisibility(page, 'visible');
}
