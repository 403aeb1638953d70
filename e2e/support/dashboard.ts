import type { Page } from '@playwright/test';

import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';

/** The way to the other lines: one in the tall header, and before it one in the fixed header while that stands. */
export const lineButton = (page: Page) => page.getByRole('button', { name: /(Manage Lines|Urus Talian)$/ });

/** The one below the line's own allowances. */
export const buyMoreButton = (page: Page) => page.getByRole('button', { name: 'Buy More: Data, Calls & SMS' });

/** Waits until the header names a line, or says that there is none. */
export const lineShown = (page: Page) =>
  lineButton(page)
    .filter({ hasText: /\+6|N\/A/ })
    .waitFor();

/** Scrolls the dashboard, after making it long enough for that whatever cards it has. */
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

/** Makes a line the one that the dashboard opens with. */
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
