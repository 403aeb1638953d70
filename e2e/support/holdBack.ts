import type { Page } from '@playwright/test';

/**
 * Holds back the answers from an address until the returned function is called. They are the given answer, or else the
 * platform's, which the platform makes at once.
 */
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
