import type { Page } from '@playwright/test';

import { expect, signIn, test } from '../support';
import { lineShown } from '../support/dashboard';
import { pull } from '../support/lines';
import { scan } from '../support/scan';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('the teaser leads to the list, a story, and its page on the web', async ({ page, platform }) => {
  await signIn(page, 'ben');
  await expect(button(page, '5G is here')).toBeVisible();
  await expect(button(page, 'Bring a friend')).toHaveCount(0);

  await button(page, 'View More').click();
  await button(page, 'Keep your codes to yourself').click();
  await expect(page.getByText(/text or chat\.\n\nIf somebody does/)).toBeVisible();
  await scan(page, 'a story');
  await expect(button(page, 'Learn More')).toHaveCount(0);

  await button(page, 'Back').click();
  await button(page, 'Bring a friend').click();
  await button(page, 'Learn More').click();
  await expect(page.locator('iframe')).toHaveAttribute('src', `${platform.url}/pages/invite`);
});

test('a pull brings the news whose first read was lost', async ({ page, control }) => {
  await control.answer({ path: 'whatsnew', status: 503 });
  await signIn(page, 'ben');
  await lineShown(page);
  await expect.poll(() => control.requests('whatsnew')).toMatchObject([{ status: 503 }]);
  await expect(button(page, 'View More')).toHaveCount(0);

  await pull(page);
  await expect(button(page, '5G is here')).toBeVisible();
});

test('a link opens no story without a record, and no address but one of the web', async ({ page, preview }) => {
  await signIn(page, 'ben');
  await lineShown(page);

  await preview.navigate('dealsDetails', { data: { title: 'A deal', url: 'javascript:alert(1)' } });
  await expect(page.getByRole('heading', { name: 'A deal' })).toBeVisible();
  await scan(page, 'a deal');
  await expect(button(page, 'Learn More')).toHaveCount(0);
  await button(page, 'Back').click();

  await preview.navigate('whatsNewDetails', { data: 'a text' });
  await expect(button(page, 'View More')).toBeVisible();
  await expect(button(page, 'Back')).toHaveCount(0);
});
