/*
 * Reaches the settings list, the language page and the states of the account deletion page, each
 * from a customer's profile. The deletion steps build on one another: the dialog opens from its
 * page, and two screens then type an address into it.
 */
import type { Page } from '@playwright/test';

import { openFromProfile } from '../../support/profile';
import type { SheetScreen, SheetScreens } from '../types';

async function openDeletionDialog(page: Page) {
  await openFromProfile(page, 'ben', 'settings', 'deletion');
  await page.getByTestId('DeleteAccountButton').click();
}

/**
 * The two uses differ only in a capital B, so the pictures show how the dialog treats case.
 */
const typing = (email: string): SheetScreen => ({
  async reach({ page }) {
    await openDeletionDialog(page);
    await page.getByTestId('emailField').fill(email);
  },
});

export const screens: SheetScreens = {
  list: { reach: ({ page }) => openFromProfile(page, 'aina', 'settings') },
  language: { reach: ({ page }) => openFromProfile(page, 'aina', 'settings', 'language') },
  deletionRefused: { reach: ({ page }) => openFromProfile(page, 'aina', 'settings', 'deletion') },
  deletionUnknown: {
    async reach({ page, control }) {
      // Must stand before the page opens, or its first requests would miss this answer.
      await control.answer({ path: 'private/v1/resource', status: 500, times: 10 });
      await openFromProfile(page, 'aina', 'settings', 'deletion');
    },
  },
  deletionTerms: { reach: ({ page }) => openFromProfile(page, 'ben', 'settings', 'deletion') },
  deletionDialog: { reach: ({ page }) => openDeletionDialog(page) },
  deletionMismatch: typing('Ben@example.com'),
  deletionReady: typing('ben@example.com'),
};
