import { test as base, expect, type Page } from '@playwright/test';

import { startPlatform, type RunningPlatform } from '../../devserver/server';
import { previewDir } from '../../scripts/lib/preview.mjs';
import { followTestClock } from './clock';
import { controlClient, type Control } from './control';
import { previewOf, type PreviewHandle } from './preview';

interface TestFixtures {
  control: Control;
  preview: PreviewHandle;
  /** The uncaught errors and missing texts of all pages of a test. If any are left at the end, the test fails. */
  pageFaults: string[];
}

interface WorkerFixtures {
  /** How many milliseconds an order runs. A file that tests the waiting sets it with `test.use`. */
  orderDelay: number;
  platform: RunningPlatform;
}

async function watchForMissingTexts(page: Page, report: (text: string) => void) {
  const reporter = 'reportMissingText';
  await page.exposeFunction(reporter, report);
  await page.addInitScript(name => {
    const check = (node: Node) => {
      const missing = node.textContent?.match(/NO TRANSLATION.{0,80}/);
      if (missing) Reflect.get(window, name)(missing[0]);
    };
    new MutationObserver(changes => {
      for (const change of changes) {
        if (change.type === 'characterData') check(change.target);
        else change.addedNodes.forEach(check);
      }
    }).observe(document, { subtree: true, childList: true, characterData: true });
  }, reporter);
}

export const test = base.extend<TestFixtures, WorkerFixtures>({
  orderDelay: [0, { scope: 'worker', option: true }],
  platform: [
    async ({ orderDelay }, use) => {
      const platform = await startPlatform({ port: 0, orderDelay, preview: previewDir });
      await use(platform);
      await platform.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ platform }, use) => use(platform.url),
  control: [
    async ({ platform }, use) => {
      const control = controlClient(platform.url);
      await control.reset();
      await use(control);
    },
    { auto: true },
  ],
  page: async ({ page }, use) => {
    await followTestClock(page);
    await use(page);
    // A request that is still being passed on when the page closes would fail the test.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
  preview: ({ page }, use) => use(previewOf(page)),
  pageFaults: [
    async ({ page }, use) => {
      const faults: string[] = [];
      page.on('pageerror', error => faults.push(error.stack ?? error.message));
      await watchForMissingTexts(page, text => faults.push(text));
      await use(faults);
      expect([...new Set(faults)], 'uncaught errors and missing texts').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
