import type { Page } from '@playwright/test';

/** The button to the next slide, under each of its names in English and Malay. */
export const onwardButton = (page: Page) =>
  page.getByRole('button', { name: /^(Let's Go|Next|Got It|Jom Mula|Seterusnya|Faham)$/ });
