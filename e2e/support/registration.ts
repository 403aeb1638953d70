import type { Page } from '@playwright/test';

import type { Control } from './control';
import { openWelcome } from './session';

export const newcomer = { email: 'nora@example.com', password: 'mango river lantern' };

// The contact sheets use these helpers in English and Malay.
export const emailField = (page: Page) => page.getByRole('textbox', { name: /^(Email address|Alamat e-mel)$/ });
export const passwordField = (page: Page) => page.getByRole('textbox', { name: /^(Password|Kata laluan)$/ });
export const nextButton = (page: Page) => page.getByRole('button', { name: /^(Next|Seterusnya)$/ });
export const codeField = (page: Page) => page.getByRole('textbox', { name: /^(6-digit code|Kod 6 digit)$/ });
export const congratulation = (page: Page) => page.getByRole('heading', { name: /Congratulations|Tahniah/ });

export async function openRegistration(page: Page) {
  await openWelcome(page);
  await page.getByRole('link', { name: /^(Register now|Daftar sekarang)$/i }).click();
  await nextButton(page).waitFor();
}

export async function submitRegistration(page: Page, { email, password } = newcomer) {
  await emailField(page).fill(email);
  await passwordField(page).fill(password);
  await nextButton(page).click();
}

/** Types the newest code that was mailed to the newcomer, and presses the keyboard's "go". */
export async function enterMailedCode(page: Page, control: Control) {
  await codeField(page).waitFor();
  const [mail] = await control.mails(newcomer.email);
  if (!mail?.code) throw new Error(`${newcomer.email} has not been mailed a code`);
  await codeField(page).fill(mail.code);
  await codeField(page).press('Enter');
}
