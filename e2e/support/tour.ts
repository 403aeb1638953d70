import type { Page } from '@playwright/test';

/** Whatever it says on the slide, in English and in Malay. */
export const onwardButton = (page: Page) =>
  page.getByRole('button', { name: /^(Let's Go|Next|Got It|Jom Mula|Seterusnya|Faham)$/ });
