import type { Page } from '@playwright/test';

import type { SampleCustomer } from './customers';
import { signIn, tab } from './session';

// The contact sheets take these roads in both languages.
const NAMES = {
  settings: /^(Settings|Tetapan)$/,
  activity: /^(Activity|Aktiviti)$/,
  language: /^(Change Language|Tukar Bahasa)$/,
  deletion: /^(Delete Account|Padam Akaun)$/,
};

/** From the start to the profile tab, and on through these buttons. */
export async function openFromProfile(page: Page, customer: SampleCustomer, ...road: (keyof typeof NAMES)[]) {
  await signIn(page, customer);
  await tab(page, 'account').click();
  for (const step of road) await page.getByRole('button', { name: NAMES[step] }).click();
}
