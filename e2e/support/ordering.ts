import type { Page } from '@playwright/test';

import { numberSearch, takeNumber, wheel } from './activation';
import type { Control } from './control';
import type { SampleCustomer } from './customers';
import { takePlan } from './plans';
import { nextButton } from './registration';
import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.
const FIELDS = {
  houseNumber: /^(Apartment|Pangsapuri)/,
  street1: /^(Address Line|Alamat Baris) 1/,
  street2: /^(Address Line|Alamat Baris) 2/,
  postCode: /^(Postal Code|Poskod)/,
  name: /^(Full Name|Nama Penuh)/,
  phoneNumber: /^(Phone|Telefon)/,
};

const METHODS = {
  standard: /Standard/,
  express: /Express Delivery|Penghantaran Ekspres/,
  sameDay: /(Same|Next) Day Delivery|Penghantaran (Hari Sama|Esok)/,
  pickup: /Self Pick-up|Ambil Sendiri/,
};

export type Delivery = keyof typeof METHODS;
export type TypedAddress = Partial<Record<keyof typeof FIELDS, string>>;

export const DEFAULT_ADDRESS = '1 Jalan Contoh, Taman Contoh, 50450 Kuala Lumpur, Malaysia';

export const ownPlanCard = (page: Page) => page.getByRole('button', { name: /DIY/ });
export const searchBox = (page: Page) => page.getByRole('searchbox');
export const suggestion = (page: Page, name: RegExp) => page.getByRole('group').getByRole('button', { name });
export const skipButton = (page: Page) => page.getByRole('button', { name: /^(Skip|Langkau)$/i });
export const addressField = (page: Page, name: keyof typeof FIELDS) =>
  page.getByRole('textbox', { name: FIELDS[name] });
export const deliveryRow = (page: Page, delivery: Delivery) => page.getByRole('radio', { name: METHODS[delivery] });
export const remarkField = (page: Page) => page.getByRole('textbox', { name: /remarks|catatan/ });
export const orderButton = (page: Page) =>
  page.getByRole('button', { name: /^(Confirm|Sahkan|Proceed to payment|Teruskan ke pembayaran)$/ });
export const backButton = (page: Page) => page.getByRole('button', { name: /^(Back|Kembali)$/ });
export const orderSuccess = (page: Page) => page.getByRole('heading', { name: /^(Congratulations|Tahniah)/ });

/** Waits until the map has put an address into the search box. */
export const mapHasAddress = (page: Page) =>
  page.waitForFunction(() => document.querySelector<HTMLInputElement>('[role=searchbox]')?.value.endsWith('Malaysia'));

/** Takes a number with these digits. Without digits it takes the number at which the wheel starts. */
export async function pickNumber(page: Page, digits?: string) {
  if (digits) {
    await wheel(page).waitFor();
    await numberSearch(page).fill(digits);
    await numberSearch(page).press('Enter');
    await wheel(page).getByRole('radio').nth(1).waitFor({ state: 'detached' });
  }
  await takeNumber(page);
}

/** Orders a SIM with "Light 20GB", from the page that adds a line to the map. */
export async function orderUpToMap(page: Page, digits?: string) {
  await page.getByRole('button', { name: /^(Order a SIM|Pesan SIM)$/i }).click();
  await takePlan(page, 'Light 20GB');
  await pickNumber(page, digits);
  await mapHasAddress(page);
}

export async function openMap(page: Page, customer: SampleCustomer, digits?: string) {
  await signIn(page, customer, '/#connected/addNewLine');
  await orderUpToMap(page, digits);
}

export const orderReplacementButton = (page: Page) =>
  page.getByRole('button', { name: /^(Order Replacement SIM|Pesan SIM Gantian)$/ });

/**
 * Opens the map for a replacement SIM. This is the shortest way to the map, because a replacement needs no choice of
 * plan or number.
 */
export async function openMapForReplacement(page: Page, path = '/') {
  await signIn(page, 'dina', `${path}#connected/simReplacement`);
  await orderReplacementButton(page).click();
}

/** Fills in the open address form, with a recipient, and confirms it. */
export async function confirmAddress(page: Page, typed: TypedAddress = {}) {
  const values: TypedAddress = { name: 'Nora Aziz', phoneNumber: '0123456789', ...typed };
  for (const name of ['houseNumber', 'street1', 'street2', 'postCode', 'name', 'phoneNumber'] as const) {
    const value = values[name];
    if (value !== undefined) await addressField(page, name).fill(value);
  }
  await nextButton(page).click();
}

/** Goes from the map to the delivery methods. */
export async function takeMapAddress(page: Page, typed?: TypedAddress) {
  await nextButton(page).click();
  await confirmAddress(page, typed);
}

/** Goes from the delivery methods to a checkout that can be confirmed. */
export async function takeDelivery(page: Page, delivery: Delivery, remark = '') {
  await deliveryRow(page, delivery).click();
  if (delivery === 'pickup') await page.getByRole('radio', { name: /Menara Contoh/ }).click();
  if (delivery === 'express' || delivery === 'sameDay') {
    await remarkField(page).fill(remark);
    await nextButton(page).click();
  }
  await orderButton(page).click({ trial: true });
}

export async function reachOrderCheckout(page: Page, customer: SampleCustomer, delivery: Delivery = 'standard') {
  await openMap(page, customer);
  await takeMapAddress(page, { houseNumber: 'A-12-3' });
  await takeDelivery(page, delivery, 'Leave it with the guard');
}

interface SentProduct {
  name: string;
  characteristics: Record<string, string>;
}

/**
 * Returns the SIM orders that were sent, newest first, with the names of their products and the fields of their
 * delivery.
 */
export async function simOrders(control: Control) {
  return (await control.orders()).flatMap(({ order, ...entry }) => {
    const items: { product: SentProduct }[] = Object(order).orderItems ?? [];
    const products = items.map(({ product }) => product);
    const delivery = products.find(({ name }) => name === 'AZSIMDELIVERY')?.characteristics;
    return delivery ? { ...entry, delivery, names: products.map(({ name }) => name) } : [];
  });
}
