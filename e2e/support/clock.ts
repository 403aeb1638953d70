import { expect, type Locator, type Page } from '@playwright/test';

/**
 * With `TEST_CLOCK=2027-01-01T09:00+08:00`, the browser tests run as if on that day, in the app and on the platform.
 */
const offset = process.env.TEST_CLOCK ? Date.parse(process.env.TEST_CLOCK) - Date.now() : 0;

function moveClock(by: number) {
  const realNow = Date.now;
  const now = () => realNow() + by;
  Date.now = now;
  globalThis.Date = new Proxy(Date, {
    construct: (target, args, kind) => Reflect.construct(target, args.length > 0 ? args : [now()], kind),
  });
}

if (offset) moveClock(offset);

export async function followTestClock(page: Page) {
  if (offset) await page.addInitScript(moveClock, offset);
}

/** Makes the phone's clock this many seconds fast (or slow, if negative) from the next page load on. */
export const setFast = (page: Page, seconds: number) => page.addInitScript(moveClock, seconds * 1000);

/** Moves the open page's clock on without running any timer, as when a phone wakes up later. */
export const letTimePass = (page: Page, seconds: number) => page.evaluate(moveClock, seconds * 1000);

/**
 * Stops the page's clock. Needs `page.clock.install()`. The clock stops a minute ahead, because Playwright refuses a
 * moment that has passed in the meantime.
 */
export const stopTheClock = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000);

/**
 * Moves the clock on until the app stops waiting and shows `end`. Needs `page.clock.install()` before the first load.
 * It moves in small steps, because one big step could come before the wait has begun.
 */
export async function passTimeUntil(page: Page, end: Locator) {
  await expect(async () => {
    await page.clock.runFor(2000);
    expect(await end.isVisible()).toBe(true);
  }).toPass({ intervals: [50] });
}
