import type { Page } from '@playwright/test';

import { choosePlan, holdSample, startActivation, takeESim, takeNumber } from './activation';
import type { Control } from './control';
import { congratulation, enterMailedCode, nextButton, submitRegistration } from './registration';
import { openWelcome } from './session';

// The contact sheets use these helpers in English and Malay.
export const startCheckButton = (page: Page) =>
  page.getByRole('button', { name: /^(Register ID|Resubmit ID|Daftar ID|Hantar Semula ID)$/ });
export const scanButton = (page: Page) => page.getByRole('button', { name: /^(Scan ID|Imbas ID)$/ });
export const selfieButton = (page: Page) => page.getByRole('button', { name: /^(Take Selfie|Ambil Swafoto)$/ });
export const retryButton = (page: Page) => page.getByRole('button', { name: /^(Retry|Cuba Lagi)$/ });
export const billingBox = (page: Page) => page.getByRole('checkbox');
export const resumeButton = (page: Page) =>
  page.getByRole('button', { name: /^(Activate SIM Now|Aktifkan SIM Sekarang)$/ });
export const activateButton = (page: Page) =>
  page.getByRole('button', { name: /^(Activate my SIM!|Aktifkan SIM saya!)$/ });

const FIELDS = {
  name: /^(Full name|Nama penuh)$/,
  birthdate: /^(Date of birth|Tarikh lahir)$/,
  street: /^(Address Line 1|Alamat Baris 1)/,
  city: /^(City|Bandar)/,
  postcode: /^(Postal Code|Poskod)/,
  state: /^(State|Negeri)$/,
};

export const personField = (page: Page, name: keyof typeof FIELDS) => page.getByRole('textbox', { name: FIELDS[name] });

/** Activates a new line with "Light 20GB" and a SIM card for Ben, up to the introduction of the identity check. */
export async function reachCheck(page: Page, path?: string) {
  await startActivation(page, 'ben', { sim: 'card', path });
  await choosePlan(page);
  await takeNumber(page);
  await startCheckButton(page).waitFor();
}

/** Reaches the same page from the welcome page, with an eSIM and a new account. */
export async function reachCheckAsNewcomer(page: Page, control: Control) {
  await openWelcome(page);
  await page.getByRole('button', { name: 'Activate a SIM', exact: true }).click();
  await takeESim(page);
  await page.getByRole('link', { name: /Register/i }).click();
  await submitRegistration(page);
  await enterMailedCode(page, control);
  await congratulation(page).waitFor();
  await nextButton(page).click();
  await choosePlan(page);
  await takeNumber(page);
}

/** Scans the sample with this name, or else the document that is in view. */
export async function scanDocument(page: Page, sample?: RegExp) {
  if (sample) await holdSample(page, sample);
  await scanButton(page).click();
}

export async function takeSelfie(page: Page, sample?: RegExp) {
  if (sample) await holdSample(page, sample);
  await selfieButton(page).click();
}

/** Passes the whole check, from its introduction on, with the main buttons. */
export async function passCheck(page: Page) {
  await startCheckButton(page).click();
  await scanDocument(page);
  await billingBox(page).waitFor();
  await nextButton(page).click();
  await takeSelfie(page);
}
