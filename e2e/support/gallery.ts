import type { Page } from '@playwright/test';

/** Opens the style guide at this page of its gallery. */
export async function openGallery(page: Page, galleryPage = 'Components') {
  await page.goto('/#styleGuide');
  await page.getByRole('radio', { name: galleryPage }).click();
}

export const gallerySection = (page: Page, title: string) => page.getByRole('region', { name: title, exact: true });
