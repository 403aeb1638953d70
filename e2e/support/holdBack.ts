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

interface Lost {
  method?: string;
  /** A part of the address. */
  path: string;
  /** The platform carries the request out, and only its answer is lost. */
  delivered?: boolean;
}

/**
 * Loses the next such request, so that the page gets no answer. If the platform itself cuts the connection (`drop`), the
 * browser silently sends the request again, and the page learns nothing of it.
 */
export async function loseNext(page: Page, { method, path, delivered }: Lost) {
  let isLost = false;
  await page.route(
    ({ href }) => href.includes(path),
    async route => {
      if (isLost || (method && route.request().method() !== method)) return route.fallback();
      isLost = true;
      if (delivered) await route.fetch();
      await route.abort();
    },
  );
}
