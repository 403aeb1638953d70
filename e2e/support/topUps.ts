import type { Page } from '@playwright/test';

import type { Control } from './control';
import type { SampleCustomer } from './customers';
import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.

export const offer = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

export const priceBar = (page: Page) => page.getByTestId('priceBar').filter({ visible: true });

/** The button at the foot of a page of offers. */
export const mainButton = (page: Page) => page.getByRole('button').last();

export const confirmButton = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: /^(Confirm|Sahkan)$/i });

export const confirmDialog = (page: Page) => confirmButton(page).click();

export const openTopUps = (page: Page, customer: SampleCustomer, route: string) =>
  signIn(page, customer, `/#connected/${route}`);

/** Chooses a booster, up to the question whose "Confirm" button buys it. */
export async function chooseBooster(page: Page, name = /^5 GB/) {
  await offer(page, name).click();
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
}

/** Chooses a booster and confirms it. The app then buys it, or asks how to pay. */
export async function buyBooster(page: Page, name?: RegExp) {
  await chooseBooster(page, name);
  await confirmDialog(page);
}

/** Picks a country, and goes on to its offer. */
export async function pickCountry(page: Page, name: string | RegExp, search = String(name)) {
  await page.getByRole('searchbox').fill(search);
  await offer(page, name).click();
  await mainButton(page).click();
  await page.getByRole('searchbox').waitFor({ state: 'hidden' });
}

/**
 * Returns the top-up orders, oldest first, each as its state and the names of its products. Orders that only check a
 * code don't count.
 */
export async function topUpOrders(control: Control) {
  const placed = (await control.orders()).filter(({ held, order }) => !held && Object(order).category === 'TOPUP');
  return placed.reverse().map(({ state, order }) => {
    const items: { product: { name: string } }[] = Object(order).orderItems;
    return [state, ...items.map(({ product }) => product.name).sort()];
  });
}
