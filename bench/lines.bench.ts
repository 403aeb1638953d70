import { chromium, type Browser } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { controlClient } from '../e2e/support/control';
import type { SampleCustomer } from '../e2e/support/customers';
import { signInByHand } from '../e2e/support/session';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { previewDir } from '../scripts/lib/preview.mjs';
import { inTurns, report } from './measure';

/** Milliseconds before each answer: so long that waiting takes far more time than the work, even on a busy machine. */
const DELAY = 300;

/**
 * Runs in the page: resolves `loadTime` with the milliseconds from the request for the lines until the current line's
 * usage is there. The app sends that request early, before the worker that loads the lines asks for them.
 */
const WATCH_THE_LOAD = `
  window.loadTime = new Promise(resolve => {
    setInterval(() => {
      const state = window.preview?.getState?.();
      if (!state?.usage.summarizedUsages.data.length || state.nextPlan.fetching) return;
      const requests = performance.getEntriesByType('resource');
      resolve(performance.now() - requests.find(({ name }) => name.endsWith('/private/v1/product')).startTime);
    }, 5);
  });`;

async function timeOfFirstLoad(browser: Browser, baseURL: string, customer: SampleCustomer) {
  const page = await browser.newPage({ baseURL, viewport: { width: 390, height: 844 } });
  await page.addInitScript(WATCH_THE_LOAD);
  await signInByHand(page, customer);
  return page.evaluate<number>('window.loadTime').finally(() => page.close());
}

async function main() {
  const platform = await startPlatform({ port: 0, preview: previewDir });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    await controlClient(platform.url).answer({ path: '/api/', delay: DELAY, times: 100_000 });
    const [oneLine = NaN, fiveLines = NaN] = await inTurns(
      (['jia', 'fara'] as const).map(customer => () => timeOfFirstLoad(browser, platform.url, customer)),
      3,
    );
    // A dozen reads one after the other would be far over this budget.
    report('the first load of one line, in waits for an answer', oneLine / DELAY, { unit: 'waits', budget: 6 });
    report('five lines against one', fiveLines / oneLine, { unit: 'times', budget: 1.4 });
  } finally {
    await browser.close();
    await platform.close();
  }
}

void main();
