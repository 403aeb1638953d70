import type { Page } from '@playwright/test';

import { gallerySection, openGallery } from '../../support/gallery';
import type { SheetScreen, SheetScreens } from '../types';

async function open(page: Page, name: string) {
  await openGallery(page);
  await gallerySection(page, 'Dialogs').getByRole('button', { name, exact: true }).click();
}

const sample = (name: string): SheetScreen => ({ reach: ({ page }) => open(page, name) });

export const screens: SheetScreens = {
  confirmation: sample('Confirmation Modal'),
  failure: sample('Failure'),
  disabled: sample('Disabled'),
  request: {
    async reach({ page, preview }) {
      await openGallery(page);
      await preview.dispatch({ type: 'SET_LOADING', payload: { page: 'styleGuide', isLoading: true } });
    },
  },
  modal: sample('Modal'),
  scrolling: sample('Scrolling modal'),
  fullScreen: sample('Full screen'),
  help: sample('Help'),
  announcements: sample('Announcements'),
  webAddress: sample('Web address'),
  busy: sample('Busy'),
  status: sample('Status'),
  bottomSheet: sample('Bottom sheet'),
  actionSheet: sample('Action sheet'),
  rating: sample('Rating question'),
  snackbar: sample('Snackbar'),
  toast: sample('Error toast'),
  toastOverDialog: {
    async reach({ page }) {
      await open(page, 'Modal');
      await page.getByRole('button', { name: 'Toast over it' }).click();
    },
  },
};
