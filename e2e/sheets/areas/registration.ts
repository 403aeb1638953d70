/*
 * Brings the app to the screens of creating an account, both on its own and within ordering or
 * activating a SIM. The from helper opens a form and runs steps in order: toCode submits the form,
 * then toSuccess enters the mailed code. The mail is sent by the submission, so toSuccess cannot
 * come without toCode.
 */
import type { Page } from '@playwright/test';

import { letTimePass } from '../../support/clock';
import {
  codeField,
  congratulation,
  emailField,
  enterMailedCode,
  newcomer,
  nextButton,
  openRegistration,
  passwordField,
  submitRegistration,
} from '../../support/registration';
import type { SheetScreen, SheetScreens, Stage } from '../types';

type Step = (stage: Stage) => Promise<unknown>;

/** Begins at a form, which a link opens in any flow. */
const from = (link: string, ...steps: Step[]): SheetScreen => ({
  async reach(stage) {
    await stage.page.goto(`/#${link}`);
    await nextButton(stage.page).waitFor();
    for (const step of steps) await step(stage);
  },
});

const PLAIN = 'signUp/createAccount';
const ORDER = 'signUp/createAccountDuringOrderSIM';

/**
 * Takes the first alert, as a form with several wrong fields may show more than one.
 */
const message = (page: Page) => page.getByRole('alert').first().waitFor();

/**
 * The email is valid and the form is not sent, so only the strength of the password differs
 * between these screens.
 */
const typing = (password: string) =>
  from(PLAIN, async ({ page }) => {
    await emailField(page).fill(newcomer.email);
    await passwordField(page).fill(password);
  });

const toCode: Step = async ({ page }) => {
  await submitRegistration(page);
  await codeField(page).waitFor();
};

const toSuccess: Step = async ({ page, control }) => {
  await enterMailedCode(page, control);
  await congratulation(page).waitFor();
};

export const screens: SheetScreens = {
  empty: { reach: ({ page }) => openRegistration(page) },
  errors: from(PLAIN, async ({ page }) => {
    // An address without a domain, submitted together with a poor password, brings up the errors.
    await emailField(page).fill('nora@');
    await passwordField(page).fill('password1');
    await page.keyboard.press('Enter');
    await message(page);
  }),
  veryWeak: typing('qwerty'),
  weak: typing('mango77'),
  soSo: typing('mangoriv'),
  good: typing('mangoriv7!'),
  great: typing(newcomer.password),
  emailUsed: from(PLAIN, async ({ page }) => {
    // Keeps the newcomer's other details and borrows an email that already belongs to a customer,
    // so only the email can be refused.
    await submitRegistration(page, { ...newcomer, email: 'aina@example.com' });
    await message(page);
  }),
  code: from(PLAIN, toCode, ({ page }) => codeField(page).fill('481')),
  codeLinks: from(PLAIN, toCode, ({ page }) => letTimePass(page, 60)),
  codeRefused: from(PLAIN, toCode, async ({ page }) => {
    // A complete but wrong code has to be sent to be refused, while the code screen stops at
    // '481', halfway through typing.
    await codeField(page).fill('012345');
    await page.keyboard.press('Enter');
    await message(page);
  }),
  success: from(PLAIN, toCode, toSuccess),
  formInFlow: from(ORDER),
  codeInFlow: from(ORDER, toCode),
  successInFlow: from('activate/createAccountDuringActivate', toCode, toSuccess),
};
