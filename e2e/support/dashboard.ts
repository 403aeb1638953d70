import type { Page } from '@playwright/test';

import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';

/**
 * The button to the other lines. The tall header has one, and the fixed header has another one before it while it
 * shows.
 */
export const lineButton = (page: Page) => page.getByRole('button', { name: /(Manage Lines|Urus Talian)$/ });

/** The "Buy More" button below the line's own allowances. */
export const buyMoreButton = (page: Page) => page.getByRole('button', { name: 'Buy More: Data, Calls & SMS' });

/** Waits until the header names a line, or says that the customer has none. */
export const lineShown = (page: Page) =>
  lineButton(page)
    .filter({ hasText: /\+6|N\/A/ })
    .waitFor();

/** Scrolls the dashboard. It first makes the page long enough for that. */
export const scrollDashboard = (page: Page, offset: number) =>
  lineButton(page)
    .last()
    .evaluate((button, top) => {
      let box = button.parentElement;
      while (box && getComputedStyle(box).overflowY !== 'auto') box = box.parentElement;
      if (!(box?.firstElementChild instanceof HTMLElement)) throw new Error("The dashboard doesn't scroll");
      box.firstElementChild.style.minHeight = `${box.clientHeight + top}px`;
      box.scrollTop = top;
    }, offset);

/** The row of an allowance, by its whole title. */
export const allowance = (page: Page, title: string) =>
  page.getByRole('listitem').filter({ has: page.getByText(title, { exact: true }) });

/** Makes this line the first, with which the dashboard opens. */
export async function rankFirst(control: Control, customer: SampleCustomer, number: string) {
  const { email } = credentialsOf(customer);
  const { login } = await control.customer(email);
  const characteristics = {
    ...login.customerPreference.characteristics,
    [number]: JSON.stringify({ alias: '', rank: -1 }),
  };
  await control.changeCustomer(email, {
    login: { ...login, customerPreference: { ...login.customerPreference, characteristics } },
  });
}
