import type { Page } from '@playwright/test';

import { previewOf } from './preview';

/** Opens the style guide at one page of its gallery. */
export async function openGallery(page: Page, galleryPage = 'Components') {
  await page.goto('/');
  // The start-up ends by putting the first page in the place of whatever is open.
  await page.getByRole('button').or(page.getByRole('link')).first().waitFor();
  await previewOf(page).navigate('styleGuide');
  await page.getByRole('radio', { name: galleryPage }).click();
}

export const gallerySection = (page: Page, title: string) => page.getByRole('region', { name: title, exact: true });
