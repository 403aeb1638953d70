import type { Page } from '@playwright/test';

import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';
import { nextButton } from './registration';
import { openApp, submitSignIn } from './session';

// The contact sheets use these helpers in English and Malay.
export const getStartedButton = (page: Page) => page.getByRole('button', { name: /^(Get Started|Mulakan)$/ });
export const checkButton = (page: Page) => page.getByRole('button', { name: /^(Check|Semak)$/ });
export const serialField = (page: Page) => page.getByRole('textbox', { name: /^(Enter number|Masukkan nombor)$/ });
export const wheel = (page: Page) => page.getByRole('radiogroup', { name: /Number|Nombor/ });
export const numberSearch = (page: Page) => page.getByRole('textbox', { name: /Favourite Digits|Digit Kegemaran/ });
export const payButton = (page: Page) => page.getByRole('button', { name: /^(Proceed to payment|Teruskan ke pemb)/ });
export const installButton = (page: Page) => page.getByRole('button', { name: /^(Yes|Ya)$/ });
export const homeButton = (page: Page) =>
  page.getByRole('button', { name: /^(Go to Home|Back to Home|Ke Halaman Utama|Kembali ke Utama)$/ });

/** Presses a button of a dialog that the preview shows in place of a system dialog. */
export const answerPanel = (page: Page, title: string, name: string | RegExp) =>
  page.getByRole('dialog', { name: title }).getByRole('button', { name, exact: true }).click();

export async function holdSample(page: Page, name: RegExp) {
  await page.getByRole('button', { name: 'Samples' }).click();
  await answerPanel(page, 'Samples', name);
}

/** Goes from the introduction to the page after the SIM step. */
export async function takeESim(page: Page) {
  await getStartedButton(page).click();
  await checkButton(page).click();
  await nextButton(page).click();
}

/** Goes from the choice of the SIM's type to the page after the SIM step. */
export async function chooseESim(page: Page) {
  await page.getByRole('radio', { name: /^eSIM/ }).click();
  await nextButton(page).click();
  await takeESim(page);
}

/** Goes from the choice of the SIM's type to the scan. */
export async function openScan(page: Page) {
  await page.getByRole('radio', { name: /Physical SIM|SIM Fizikal/ }).click();
  await nextButton(page).click();
  await serialField(page).waitFor();
}

/** Chooses a new line. A link to the activation asks this of a customer who has ordered lines. */
export async function takeNewLine(page: Page) {
  await page.getByRole('button', { name: /^\+ (Create a new line|Cipta talian baharu)$/ }).click();
  await nextButton(page).click();
}

export async function choosePlan(page: Page, name = /Light 20GB/) {
  await page.getByRole('radio', { name }).click();
  await nextButton(page).click();
}

/** Takes the number at which the wheel starts. */
export async function takeNumber(page: Page) {
  await wheel(page).waitFor();
  await nextButton(page).click();
}

interface StartOptions {
  sim?: 'eSim' | 'card';
  /** "/" for Android, "/ios" for an iPhone. */
  path?: string;
}

/** Starts the activation signed out, and ends on the page after the sign-in. */
export async function startActivation(
  page: Page,
  customer: SampleCustomer,
  { sim = 'eSim', path = '/' }: StartOptions = {},
) {
  await openApp(page, `${path}#activate/${sim === 'eSim' ? 'requiredToActivateSim' : 'selectSimType'}`);
  if (sim === 'eSim') {
    await takeESim(page);
  } else {
    await openScan(page);
    await holdSample(page, /A new SIM card/);
  }
  await submitSignIn(page, credentialsOf(customer));
}

/** Activates a new line with "Light 20GB" for Dina, up to a checkout that can be confirmed. */
export async function reachCheckout(page: Page, options?: StartOptions) {
  await startActivation(page, 'dina', options);
  await choosePlan(page);
  await takeNumber(page);
  await payButton(page).click({ trial: true });
}

/** Returns the activations that were really ordered, newest first. Mere checks of a serial or a code don't count. */
export const activationOrders = async (control: Control) =>
  (await control.orders()).filter(
    ({ path, held, order }) => !held && path.includes('/private/') && Object(order).category === 'SIGNUP',
  );
