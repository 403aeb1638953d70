import type { Page } from '@playwright/test';

import { PUBLIC_ROOT } from '../../devserver/http/paths';
import { credentialsOf, type SampleCustomer } from './customers';
import { previewOf } from './preview';

// The contact sheets use these helpers in English and Malay.
const SIGN_IN = /^(Sign In|Log Masuk)$/i;
const SIGN_OUT = /^(Sign out|Log keluar)$/i;

/** This link is only on the welcome screen. */
export const signInLink = (page: Page) => page.getByRole('link', { name: SIGN_IN });

export const signInButton = (page: Page) => page.getByRole('button', { name: SIGN_IN });

export const tab = (page: Page, name: 'home' | 'payments' | 'help' | 'account') => {
  const names = { home: /Home|Utama/, payments: /Payment|Bayaran/, help: /Help|Bantuan/, account: /Account|Akaun/ };
  return page.getByRole('tab', { name: names[name] });
};

/** Skips the onboarding at every load that follows. */
export const skipOnboarding = (page: Page) =>
  page.addInitScript(() => {
    if (window === top && location.protocol.startsWith('http')) localStorage.setItem('HAS_ALREADY_OPENED_APP', 'true');
  });

/** Skips the splash's wait at every load that follows: the device reports that it has shown the splash for a minute. */
export const skipSplash = (page: Page) => previewOf(page).answer('launchScreen.timeShown', 60_000);

/**
 * Starts the app, without the onboarding and without the splash's wait. `path` is "/" for Android or "/ios" for an
 * iPhone, and may end in a link: "/#connected/profile".
 */
export async function openApp(page: Page, path = '/') {
  await skipOnboarding(page);
  await skipSplash(page);
  // The browser loads nothing if only the fragment of the address changes, so leave the page first.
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

/** Resolves when the tabs are there. The dashboard may still be loading. */
export async function signInFromWelcome(page: Page, customer: SampleCustomer) {
  await signInLink(page).click();
  await submitSignIn(page, credentialsOf(customer));
  await page.getByRole('tab', { includeHidden: true }).first().waitFor({ state: 'attached' });
}

/**
 * Signs in as a customer does, from the welcome screen to the dashboard. Only tests of the sign-in need this: others
 * use `signIn`.
 */
export async function signInByHand(page: Page, customer: SampleCustomer, path = '/') {
  await openWelcome(page, path);
  await signInFromWelcome(page, customer);
}

/** Signs in on the platform, without the app, and returns the token. */
export async function tokenOf(page: Page, customer: SampleCustomer, path = '/') {
  const login = `${PUBLIC_ROOT}/login/jwt`;
  const address = URL.canParse(path) ? new URL(login, path).href : login;
  const answer = await page.request.post(address, { data: credentialsOf(customer) });
  const { authorization } = answer.headers();
  if (!authorization) throw new Error(`"${customer}" could not sign in: ${answer.status()}`);
  return authorization;
}

/**
 * Stores a token, so that the app starts signed in. It is stored only once, so that the customer stays signed out if
 * she signs out and reloads.
 */
export async function storeSignIn(page: Page, customer: SampleCustomer, path = '/') {
  const authorization = await tokenOf(page, customer, path);
  await page.addInitScript(token => {
    if (window !== top || !location.protocol.startsWith('http') || localStorage.getItem(`used ${token}`)) return;
    localStorage.setItem(`used ${token}`, 'true');
    localStorage.setItem('vlmr.bearerToken', token);
  }, authorization);
}

/**
 * Starts the app signed in. Resolves when the tabs are there, or after the sign-in if the link leads to a page outside
 * the tabs.
 */
export async function signIn(page: Page, customer: SampleCustomer, path = '/') {
  await storeSignIn(page, customer, path);
  await openApp(page, path);
  if (/#(?!connected)/.test(path)) {
    await page.waitForFunction(() => Object(window.preview?.getState?.()).auth?.token);
  } else {
    await page.getByRole('tab', { includeHidden: true }).first().waitFor({ state: 'attached' });
  }
}

/** Signs out, from any tab to the welcome screen. */
export async function signOut(page: Page) {
  await tab(page, 'account').click();
  await page.getByRole('button', { name: SIGN_OUT }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Confirm|Sahkan)$/i })
    .click();
  await signInLink(page).waitFor();
}

/** Opens a link in the running app, such as "connected/orders". */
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
