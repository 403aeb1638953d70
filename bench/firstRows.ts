import { chromium, type Page } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { controlClient, type Control } from '../e2e/support/control';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { previewDir } from '../scripts/lib/preview.mjs';
import { inTurns, report } from './measure';

interface List {
  name: string;
  route: string;
  /** The selector of a row. */
  row: string;
  /** Gives a customer this many entries, and signs in. */
  prepare: (page: Page, control: Control, entries: number) => Promise<unknown>;
}

/** Runs in the page: opens the list, and resolves with the milliseconds until its first rows are painted. */
const opening = ({ route, row }: List) => `
  new Promise(resolve => {
    const rowsBefore = document.querySelectorAll('${row}').length;
    const start = performance.now();
    new MutationObserver((_, observer) => {
      if (document.querySelectorAll('${row}').length <= rowsBefore) return;
      observer.disconnect();
      requestAnimationFrame(() => resolve(performance.now() - start));
    }).observe(document, { childList: true, subtree: true });
    window.preview.navigate('${route}');
  })`;

/** Checks that a long list shows its first rows nearly as soon as a short one. */
export async function compareFirstRows(list: List) {
  const platform = await startPlatform({ port: 0, preview: previewDir });
  const browser = await chromium.launch({ executablePath: findBrowser() });

  /** Uses a new session each time, so that nothing comes from the app's cache. */
  async function timeToOpen(entries: number) {
    const page = await browser.newPage({ baseURL: platform.url, viewport: { width: 390, height: 844 } });
    await list.prepare(page, controlClient(platform.url), entries);
    // Wait until the dashboard has finished its own loads.
    await page.waitForTimeout(1000);
    return page.evaluate<number>(opening(list)).finally(() => page.close());
  }

  try {
    const [few = NaN, many = NaN] = await inTurns([30, 500].map(count => () => timeToOpen(count)));
    report(`${list.name} with 30 entries`, few, { unit: 'ms' });
    report(`${list.name} with 500 entries`, many, { unit: 'ms' });
    report('500 entries against 30', many / few, { unit: 'times', budget: 1.5 });
  } finally {
    await Promise.all([browser.close(), platform.close()]);
  }
}
