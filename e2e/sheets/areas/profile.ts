/*
 * Brings the app to the account tab in its various states: loading, with or without a photo or
 * line, and with a menu or question open. openProfile waits for the avatar, and the other steps
 * rely on that.
 */
import type { Page } from '@playwright/test';

import { avatar, uploadPhoto } from '../../support/account';
import { signIn, tab } from '../../support/session';
import type { SheetScreens } from '../types';

async function openProfile(page: Page, customer = 'aina') {
  await signIn(page, customer);
  await tab(page, 'account').click();
  await avatar(page).waitFor();
}

async function openProfileWithPhoto(page: Page) {
  await openProfile(page);
  await uploadPhoto(page);
  // The upload ends only when the photo is drawn; before that, the avatar is still without it.
  await page.getByTestId('profile-photo').waitFor();
}

export const screens: SheetScreens = {
  loading: {
    async reach({ page, preview }) {
      await openProfile(page);
      // Replaces the loaded customer with an empty one, which must follow openProfile, as its wait
      // needs the loaded page.
      await preview.dispatch({ type: 'FETCH_CUSTOMER_SUCCESS', customer: {} });
    },
  },
  withoutPhoto: { reach: ({ page }) => openProfile(page) },
  withoutLine: { reach: ({ page }) => openProfile(page, 'ben') },
  withPhoto: { reach: ({ page }) => openProfileWithPhoto(page) },
  photoMenu: {
    async reach({ page }) {
      await openProfileWithPhoto(page);
      await avatar(page).click();
    },
  },
  signOut: {
    async reach({ page }) {
      await openProfile(page);
      await page.getByRole('button', { name: /^(Sign out|Log keluar)$/ }).click();
    },
  },
};
