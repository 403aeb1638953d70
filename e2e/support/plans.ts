import type { Page } from '@playwright/test';

import type { Control } from './control';
import { credentialsOf, type SampleCustomer } from './customers';
import { lineShown } from './dashboard';
import { previewOf } from './preview';
import { nextButton } from './registration';
import { signIn } from './session';

// The contact sheets use these helpers in English and Malay.
export const confirmButton = (page: Page) => page.getByRole('button', { name: /^(Confirm|Sahkan)$/i });
export const changePlanButton = (page: Page) => page.getByRole('button', { name: /^(Change Plan|Tukar Pelan)$/i });

/** A radio button for a ready-made plan, an option or a start date, by a part of its text. */
export const choice = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

export const priceBar = (page: Page) => page.getByTestId('priceBar').filter({ visible: true }).last();

export async function openDashboard(page: Page, customer: SampleCustomer) {
  await signIn(page, customer);
  await lineShown(page);
}

/** Opens a route over the dashboard, after the dashboard has loaded its line. */
export async function openOverDashboard(page: Page, customer: SampleCustomer, route: string) {
  await openDashboard(page, customer);
  await previewOf(page).navigate(route);
}

/** Takes a ready-made plan, and goes to the next page. */
export async function takePlan(page: Page, name: string) {
  await choice(page, name).click();
  await nextButton(page).click();
}

/** Goes from the dashboard to the confirmation of this plan. */
export async function changePlanTo(page: Page, name: string) {
  await changePlanButton(page).click();
  await takePlan(page, name);
}

export async function confirmInDialog(page: Page) {
  await confirmButton(page).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^(Confirm|Sahkan)$/i })
    .click();
}

/** Chooses in the plan builder: 10 GB with the free 5G data, 100 minutes and 100 texts. */
export async function composeSmallPlan(page: Page) {
  await page.getByRole('radio').first().click();
  await choice(page, /^10GB/).click();
  await choice(page, /^100 min/).click();
  await choice(page, /^100 SMS/).click();
}

/** Adds Facebook on the add-on step. */
export async function addFacebook(page: Page) {
  await page.getByTestId('OTHER').click();
  await page.getByRole('checkbox', { name: /Facebook/ }).click();
}

/** Runs `doing`, and returns the amount in cents of each payment that the customer made during it. */
export async function paymentsDuring(control: Control, customer: SampleCustomer, doing: () => Promise<unknown>) {
  const read = async () => (await control.customer(credentialsOf(customer).email)).paymentRequest;
  const earlier = await read();
  await doing();
  return (await read()).filter(({ ouid }) => !earlier.some(known => known.ouid === ouid)).map(({ amount }) => amount);
}
