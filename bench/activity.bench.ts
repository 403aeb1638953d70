import { chromium, type Browser } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { activityEntries, setActivity } from '../e2e/support/activity';
import { openFromProfile } from '../e2e/support/profile';
import { controlClient } from '../e2e/support/control';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { ensurePreview, previewDir } from '../scripts/lib/preview.mjs';
import { inTurns, report } from './measure';

/** Runs in the page: opens the activity, and resolves with the time until its first rows are painted. */
const OPEN_ACTIVITY = `
  new Promise(resolve => {
    const start = performance.now();
    new MutationObserver((_, observer) => {
      if (!document.querySelector('[role=article]')) return;
      observer.disconnect();
      requestAnimationFrame(() => resolve(performance.now() - start));
    }).observe(document, { childList: true, subtree: true });
    window.preview.navigate('timeline');
  })`;

/** A session of its own each time, so that nothing comes from the app's cache. */
async function timeToOpen(browser: Browser, url: string, entries: number) {
  await setActivity(controlClient(url), 'aina', activityEntries(entries));
  const page = await browser.newPage({ baseURL: url, viewport: { width: 390, height: 844 } });
  await openFromProfile(page, 'aina');
  // Lets the dashboard finish its own loads.
  await page.waitForTimeout(1000);
  const time = await page.evaluate<number>(OPEN_ACTIVITY);
  await page.close();
  return time;
}

async function main() {
  await ensurePreview();
  const platform = await startPlatform({ port: 0, preview: previewDir });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const [few = NaN, many = NaN] = await inTurns(
      [30, 500].map(count => () => timeToOpen(browser, platform.url, count)),
    );
    report('the activity with 30 entries', few, { unit: 'ms' });
    report('the activity with 500 entries', many, { unit: 'ms' });
    report('500 entries against 30', many / few, { unit: 'times', budget: 1.5 });
  } finally {
    await Promise.all([browser.close(), platform.close()]);
  }
}

void main();
