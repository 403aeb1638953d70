/*
 * Follows a guest from the first start to the sign-in page: the splash, the four onboarding pages,
 * the choice of language and the step to the next page. The mouse is often moved by hand, because
 * drags and the halves of a double click are what is tested. Reloads and restarts in between show
 * what the app remembers.
 */
import { expect, holdBack, test } from '../support';
import { languageButton } from '../support/account';
import { openWelcome, signInFromWelcome, signInLink, signOut } from '../support/session';

test('the onboarding is paged by mouse and by its bullets, and shows only once', async ({ page }) => {
  // While the ping is held back the app can't finish starting, so the splash stays long enough to
  // be seen. Calling release lets the start go on.
  const release = await holdBack(page, '**/ping');
  await page.goto('/');
  await expect(page.getByRole('img', { name: /is starting/ })).toBeVisible();
  release();
  await expect(page.getByRole('heading', { name: 'Build Your Own Plan' })).toBeInViewport();

  // A drag of 200 pixels to the left turns one page, from 1 to 2. The plain click further down
  // turns one more, to page 3.
  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(100, 300);
  await page.mouse.up();
  await expect(page.getByRole('tab', { name: 'Page 2 of 4', selected: true })).toBeVisible();
  await expect(page.getByRole('heading')).toHaveText('Activate at Home');
  await page.mouse.click(200, 300);
  await expect(page.getByRole('tab', { name: 'Page 3 of 4', selected: true })).toBeVisible();

  await page.getByRole('tab', { name: 'Page 4 of 4' }).click();
  await expect(page.getByRole('button', { name: 'Skip' })).toBeHidden();
  await page.getByRole('button', { name: 'Get Started' }).click();
  await expect(signInLink(page)).toBeVisible();

  await page.reload();
  await expect(signInLink(page)).toBeVisible();
});

test('Back leaves the app from the onboarding, and never shows the splash again', async ({ page }) => {
  // The terms page gives the browser something to go back to. One goBack must reach it, so neither
  // the splash nor the turn to page 2 may leave an entry in the history.
  await page.goto('/pages/terms');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Page 2 of 4' }).click();
  await page.goBack();
  await expect(page).toHaveURL(/\/pages\/terms$/);
});

test('Bahasa Malaysia, once confirmed, restarts the app in Malay and outlasts a sign-out', async ({ page }) => {
  const question = page.getByRole('dialog', { name: 'Restart App?' });
  async function choose(name: string) {
    await languageButton(page).click();
    await page.getByRole('radio', { name }).click();
  }
  await openWelcome(page);

  // Choosing the language already in use must raise no question.
  await choose('English');
  await expect(page.getByRole('dialog')).toBeHidden();
  await choose('Bahasa Malaysia');
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(signInLink(page)).toHaveText('Sign In');

  await choose('Bahasa Malaysia');
  // The wait for the load has to begin before OK is pressed, or a quick restart would be missed.
  const restart = page.waitForEvent('load');
  await question.getByRole('button', { name: 'OK' }).click();
  await restart;
  await expect(signInLink(page)).toHaveText('Log Masuk');

  await signInFromWelcome(page, 'aina');
  await signOut(page);
  await expect(signInLink(page)).toHaveText('Log Masuk');
  await expect(languageButton(page)).toHaveText('Bahasa Malaysia');
});

test('the second click of a double click presses nothing on the next page', async ({ page }) => {
  await openWelcome(page);
  await signInLink(page).click();
  const next = page.getByRole('link', { name: 'Forgot your password?' });
  await next.hover();
  // Only the second press of a double click is sent here; the click on the sign-in link was the
  // first. It lands on whatever the new page has put under the mouse.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  // A trial click waits until the link can be clicked but doesn't click it. Without it, the check
  // for a hidden heading could pass before the page had reacted.
  await next.click({ trial: true });
  await expect(page.getByRole('heading', { name: 'Forgot Password' })).toBeHidden();

  await next.click();
  await expect(page.getByRole('heading', { name: 'Forgot Password' })).toBeVisible();
});
