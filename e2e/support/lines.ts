import type { Page } from '@playwright/test';

import type { Control } from './control';
import type { SampleCustomer } from './customers';
import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.
const ENTRIES = {
  rename: /^(Rename|Tukar Nama)$/i,
  terminate: /^(Terminate|Tamatkan)$/i,
  suspend: /^(Suspend Lost SIM|Gantung SIM Hilang)$/i,
  resume: /^(Unsuspend SIM|Aktifkan Semula SIM)$/i,
};

export const dialog = (page: Page) => page.getByRole('dialog');

/** The button of a dialog that isn't "Cancel". */
export const confirmButton = (page: Page) => dialog(page).getByRole('button').last();

export const lineRow = (page: Page, name: string) => page.getByRole('radio', { name: new RegExp(`^${name}`) });

export const backHomeButton = (page: Page) => page.getByRole('button', { name: /^(Back to Home|Kembali ke Utama)$/ });

export const openLines = (page: Page, customer: SampleCustomer) => signIn(page, customer, '/#connected/lineSelector');

export const openOrders = (page: Page, customer: SampleCustomer) => signIn(page, customer, '/#connected/orders');

export const orderRows = (page: Page) => page.getByRole('button', { name: /#D\d+/ });

export const openMenu = (page: Page, line: string) =>
  page.getByRole('button', { name: new RegExp(`^(Options for|Pilihan untuk) ${line}$`) }).click();

export async function chooseFromMenu(page: Page, line: string, entry: keyof typeof ENTRIES) {
  await openMenu(page, line);
  await dialog(page).getByRole('button', { name: ENTRIES[entry] }).click();
}

/** Goes from the list of lines to the question whether to suspend the line. */
export async function askToSuspend(page: Page, line: string) {
  await chooseFromMenu(page, line, 'suspend');
  await page.getByRole('button', { name: /^(Suspend|Gantung) \+6/ }).click();
}

/** Goes from the list of lines to the dialog that ends the line, and types this number there. */
export async function askToTerminate(page: Page, line: string, number: string) {
  await chooseFromMenu(page, line, 'terminate');
  await page.getByRole('heading', { name: /\?$/, level: 2 }).waitFor();
  await page.getByRole('button', { name: ENTRIES.terminate }).click();
  await dialog(page).getByRole('textbox').fill(number);
}

/** Goes from the page that adds a line to the choice between a SIM card and an eSIM. */
export async function startSwap(page: Page, customer: SampleCustomer) {
  await signIn(page, customer, '/#connected/addNewLine');
  await page.getByRole('button', { name: /^(Activate a new SIM|Aktifkan SIM baharu)$/ }).click();
  await confirmButton(page).click();
}

/** Returns the users that the app asked the marketing service to erase. */
export const erasedUsers = async (control: Control) =>
  (await control.requests('/marketing')).map(({ noted }) => noted?.userId);

/** Refreshes the page. It first waits until a running refresh has ended, because the app would ignore another one. */
export const pull = (page: Page) =>
  page.getByRole('button', { name: 'Refresh' }).and(page.locator('[aria-busy=false]')).press('Enter');
