import type { Page } from '@playwright/test';

import type { SampleCustomer } from './customers';
import { signIn, tab } from './session';

// The contact sheets use these helpers in English and Malay.
const NAMES = {
  settings: /^(Settings|Tetapan)$/,
  activity: /^(Activity|Aktiviti)$/,
  language: /^(Change Language|Tukar Bahasa)$/,
  deletion: /^(Delete Account|Padam Akaun)$/,
};

/** Signs in, opens the profile tab, and presses these buttons one after the other. */
export async function openFromProfile(page: Page, customer: SampleCustomer, ...road: (keyof typeof NAMES)[]) {
  await signIn(page, customer);
  await tab(page, 'account').click();
  for (const step of road) await page.getByRole('button', { name: NAMES[step] }).click();
}
