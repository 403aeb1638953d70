import { expect, type Locator, type Page } from '@playwright/test';

/** `TEST_CLOCK=2027-01-01T09:00+08:00` runs the browser tests as on that day, for the app and the platform alike. */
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

/** A phone whose clock is fast by so many seconds, or slow if negative, from the next page load on. */
export const setFast = (page: Page, seconds: number) => page.addInitScript(moveClock, seconds * 1000);

/** Needs `page.clock.install()`. The moment lies well ahead, because one that has passed on its way is refused. */
export const stopTheClock = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000);

/**
 * Lets a wait of the app run out. It needs `page.clock.install()` before the first load. A single leap would come too
 * early where the wait hasn't begun.
 */
export async function passTimeUntil(page: Page, end: Locator) {
  await expect(async () => {
    await page.clock.runFor(2000);
    expect(await end.isVisible()).toBe(true);
  }).toPass({ intervals: [50] });
}
