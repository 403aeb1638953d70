/*
 * Walks through the app's introductory tour, once to the end as a guest in English and once
 * skipped as a customer in Malay. Each step presses the onward button and then checks the counter,
 * title, picture or buttons of the slide that follows. The analytics calls tell a finished tour
 * from a skipped one.
 */
import type { Page } from '@playwright/test';

import { expect, signIn, signInLink, tab, test } from '../support';
import { onwardButton } from '../support/tour';

const title = (page: Page) => page.getByRole('heading', { level: 1 });
/**
 * allTextContents reads at once and does not wait, so an awaited expectation on the new slide has
 * to come first.
 */
const buttonNames = (page: Page) => page.getByRole('button').allTextContents();
/**
 * The slash before and the dot after the name keep "tour_dashboard2" from matching
 * "tour_dashboard2_bm".
 */
const picture = (page: Page, name: string) => page.locator(`img[src*="/${name}."]`);

test('the tour is walked to its end by its buttons, and leads a guest to the welcome screen', async ({
  page,
  preview,
}) => {
  await page.goto('/#apptour');
  await expect(title(page)).toHaveText(/^Welcome/);
  expect(await buttonNames(page)).toEqual(["Let's Go"]);
  // The mark is set as soon as the tour opens, not at its end.
  expect(await page.evaluate(() => localStorage.getItem('HAS_OPENED_APP_TOUR'))).toBe('true');

  await onwardButton(page).click();
  await expect(page.getByText('1/5')).toBeVisible();
  expect(await buttonNames(page)).toEqual(['Next', 'Skip Tour']);
  await onwardButton(page).click();
  await page.getByRole('button', { name: 'Back' }).click();
  // Back has led to slide 1/5 again, and a sideways turn of the wheel must not move the tour: the
  // Enter presses below start from there and reach 2/5 first.
  await page.mouse.wheel(800, 0);
  await expect(title(page)).toHaveText('Know Your Plan');
  await expect(picture(page, 'tour_dashboard2')).toBeInViewport({ ratio: 0.99 });

  // A browser scrolls like this to a button that gets the focus while it is still sliding in.
  await onwardButton(page).evaluate(button => {
    // Every ancestor is pushed 120 pixels sideways. If one of them gave way, less than 99% of the
    // picture would be in view.
    for (let box = button.parentElement; box; box = box.parentElement) box.scrollLeft += 120;
  });
  await expect(picture(page, 'tour_dashboard2')).toBeInViewport({ ratio: 0.99 });

  // The focus stays on the button, so the Enter key alone goes through the tour.
  await onwardButton(page).focus();
  for (const number of ['2/5', '3/5', '4/5', '5/5']) {
    await page.keyboard.press('Enter');
    await expect(page.getByText(number)).toBeVisible();
  }
  expect(await buttonNames(page)).toEqual(['Back', 'Got It', 'Skip Tour']);
  await onwardButton(page).click();
  await expect(page.getByText('1/4')).toBeVisible();
  expect(await buttonNames(page)).toEqual(['Next', 'Skip Tour']);

  // The names run from tour_payment1 to tour_payment4, then through help1 to 3 and account1 to 3.
  // The click after account3 leads to the last page.
  for (const [tour, count] of Object.entries({ payment: 4, help: 3, account: 3 })) {
    for (let slide = 1; slide <= count; slide++) {
      await expect(picture(page, `tour_${tour}${slide}`)).toBeInViewport({ ratio: 0.99 });
      await onwardButton(page).click();
    }
  }
  await expect(title(page)).toHaveText('Adjust Your Settings');
  expect(await buttonNames(page)).toEqual(['Back', 'Got It']);
  await onwardButton(page).click();
  await expect(signInLink(page)).toBeVisible();
  // Each call is a list of arguments with the event's name in front. It is polled because the
  // event may be logged after the welcome screen appears.
  const events = async () => (await preview.calls('analytics.logEvent')).map(([name]) => name);
  await expect.poll(events).toContain('apptour_done');
});

test.describe('in Malay', () => {
  test.use({ locale: 'ms' });

  test('the tour shows Malay screens; skipping it leads a customer to the dashboard', async ({ page, preview }) => {
    await signIn(page, 'aina');
    // Going from one hash to another would stay in the same document; the blank page in between
    // forces a real load.
    await page.goto('about:blank');
    await page.goto('/#apptour');
    await onwardButton(page).click();
    await expect(picture(page, 'tour_dashboard2_bm')).toBeInViewport({ ratio: 0.99 });
    await expect(picture(page, 'tour_dashboard_tab_bm')).toBeInViewport();

    await page.getByRole('button', { name: 'Langkau' }).click();
    await expect(tab(page, 'home')).toBeVisible();
    expect((await preview.calls('analytics.logEvent')).flat()).not.toContain('apptour_done');
  });
});
