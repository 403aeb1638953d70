import type { Locator, Page } from '@playwright/test';

import { expect, test } from '../support';
import { openWelcome, signInLink } from '../support/session';

const styleGuide = (page: Page) => page.getByRole('heading', { name: 'Style guide' });

async function hold(control: Locator, milliseconds: number) {
  const page = control.page();
  await control.hover();
  await page.mouse.down();
  await page.clock.fastForward(100);
  await page.clock.fastForward(milliseconds - 100);
  await page.mouse.up();
}

test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await openWelcome(page);
});

test('a long hold on the sign-in link opens the style guide', async ({ page }) => {
  await hold(signInLink(page), 4000);
  await expect(styleGuide(page)).toBeVisible();
});

test("a shorter hold is a press, and the form's button leads to the style guide too", async ({ page }) => {
  await hold(signInLink(page), 1000);
  await hold(page.getByRole('button', { name: 'Sign In' }), 1000);
  await expect(styleGuide(page)).toBeVisible();
});
