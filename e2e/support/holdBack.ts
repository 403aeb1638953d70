import type { Page } from '@playwright/test';

/** Holds answers back until the result is called: the given one, or the platform's, which is made at once. */
export async function holdBack(page: Page, address: string | RegExp, answer?: { status?: number; json?: object }) {
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  await page.route(address, async route => {
    const held = answer ?? { response: await route.fetch() };
    await released;
    await route.fulfill(held);
  });
  return release;
}
