import type { Page } from '@playwright/test';

import type { Control } from './control';
import type { SampleCustomer } from './customers';
import { signIn } from './session';

// The contact sheets take these roads in both languages.
const ENTRIES = {
  rename: /^(Rename|Tukar Nama)$/i,
  terminate: /^(Terminate|Tamatkan)$/i,
  suspend: /^(Suspend Lost SIM|Gantung SIM Hilang)$/i,
  resume: /^(Unsuspend SIM|Aktifkan Semula SIM)$/i,
};

export const dialog = (page: Page) => page.getByRole('dialog');

/** The answer that isn't "cancel". */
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

/** From the list of lines to the question whether to suspend. */
export async function askToSuspend(page: Page, line: string) {
  await chooseFromMenu(page, line, 'suspend');
  await page.getByRole('button', { name: /^(Suspend|Gantung) \+6/ }).click();
}

/** From the list of lines to the dialog with that number typed. */
export async function askToTerminate(page: Page, line: string, number: string) {
  await chooseFromMenu(page, line, 'terminate');
  await page.getByRole('heading', { name: /\?$/, level: 2 }).waitFor();
  await page.getByRole('button', { name: ENTRIES.terminate }).click();
  await dialog(page).getByRole('textbox').fill(number);
}

/** From the page that adds a line to the choice between a SIM card and an eSIM. */
export async function startSwap(page: Page, customer: SampleCustomer) {
  await signIn(page, customer, '/#connected/addNewLine');
  await page.getByRole('button', { name: /^(Activate a new SIM|Aktifkan SIM baharu)$/ }).click();
  await confirmButton(page).click();
}

/** Whom the marketing service was asked to erase. */
export const erasedUsers = async (control: Control) =>
  (await control.requests('/marketing')).map(({ noted }) => noted?.userId);

/** Waits for the end of a refresh that runs, during which another would be ignored. */
export const pull = (page: Page) =>
  page.getByRole('button', { name: 'Refresh' }).and(page.locator('[aria-busy=false]')).press('Enter');
