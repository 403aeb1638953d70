import type { Page } from '@playwright/test';

/** `TEST_CLOCK=2027-01-01T09:00+08:00` runs the browser tests as on that day, for the app and the platform alike. */
const offset = process.env.TEST_CLOCK ? Date.parse(process.env.TEST_CLOCK) - Date.now() : 0;

function moveClock(by: number) {
  const RealDate = Date;
  const now = () => RealDate.now() + by;
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, args, kind) => Reflect.construct(target, args.length > 0 ? args : [now()], kind),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
}

if (offset) moveClock(offset);

export async function followTestClock(page: Page) {
  if (offset) await page.addInitScript(moveClock, offset);
}
