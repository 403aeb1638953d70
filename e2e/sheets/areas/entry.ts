import type { Page } from '@playwright/test';

import { languageButton } from '../../support/account';
import { credentialsOf } from '../../support/customers';
import { openWelcome, signInButton, signInLink, submitSignIn } from '../../support/session';
import type { SheetScreen, SheetScreens } from '../types';

const onboarding = (position: number): SheetScreen => ({
  async reach({ page }) {
    await page.goto('/');
    await page.getByRole('tab').nth(position).click();
  },
});

async function openLanguages(page: Page) {
  await openWelcome(page);
  await languageButton(page).click();
}

async function openSignIn(page: Page) {
  await page.goto('/#login/auth');
  await signInButton(page).waitFor();
}

export const screens: SheetScreens = {
  splash: { reach: ({ page }) => page.goto('/') },
  onboarding1: onboarding(0),
  onboarding2: onboarding(1),
  onboarding3: onboarding(2),
  onboarding4: onboarding(3),
  welcome: { reach: ({ page }) => openWelcome(page) },
  languages: { reach: ({ page }) => openLanguages(page) },
  languageDialog: {
    async reach({ page }) {
      await openLanguages(page);
      await page.getByRole('radio', { checked: false }).click();
    },
  },
  signIn: {
    async reach({ page }) {
      await openWelcome(page);
      await signInLink(page).click();
      await signInButton(page).waitFor();
    },
  },
  signInErrors: {
    async reach({ page }) {
      await openSignIn(page);
      await submitSignIn(page, { email: 'aina@', password: '' });
    },
  },
  signInRefused: {
    async reach({ page }) {
      await openSignIn(page);
      await submitSignIn(page, { ...credentialsOf('aina'), password: 'not this one' });
      await page.getByRole('alert').waitFor();
    },
  },
  signInBusy: {
    async reach({ page, control }) {
      await control.answer({ path: '/login/jwt', delay: 3000 });
      await openSignIn(page);
      await submitSignIn(page, credentialsOf('aina'));
    },
  },
  signInDuringOrder: {
    async reach({ page }) {
      await page.goto('/#signUp/authDuringOrderSIM');
      await signInButton(page).waitFor();
    },
  },
};
