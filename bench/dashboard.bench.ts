import { chromium, type Page } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { allowance } from '../e2e/support/dashboard';
import { openWelcome, signIn } from '../e2e/support/session';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { previewDir } from '../scripts/lib/preview.mjs';
import { inTurns, report } from './measure';

const CHANGES = 400;

/** Runs in the page. Each change gets its own task, so that React has drawn its effect before the next change. */
const TIME_OF_ONE_CHANGE = `(async () => {
  const { port1, port2 } = new MessageChannel();
  const start = performance.now();
  for (let change = 0; change < ${CHANGES}; change++) {
    window.preview.dispatch({ type: 'SET_LOADING', payload: { page: 'submitIssue', isLoading: change % 2 === 0 } });
    await new Promise(resolve => { port1.onmessage = resolve; port2.postMessage(0); });
  }
  return ((performance.now() - start) * 1000) / ${CHANGES};
})()`;

const timeOfOneChange = (page: Page) => () => page.evaluate<number>(TIME_OF_ONE_CHANGE);

async function main() {
  const platform = await startPlatform({ port: 0, preview: previewDir });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const newPage = () => browser.newPage({ baseURL: platform.url, viewport: { width: 390, height: 844 } });
  try {
    const [welcome, dashboard] = [await newPage(), await newPage()];
    await openWelcome(welcome);
    await signIn(dashboard, 'aina');
    await allowance(dashboard, 'Data').waitFor();

    const [without = NaN, withCards = NaN] = await inTurns([welcome, dashboard].map(timeOfOneChange), 61);
    report('a store change that concerns no card, without the dashboard', without, { unit: 'µs' });
    report('the same with the fullest dashboard on screen, against that', withCards / without, {
      unit: 'times',
      budget: 1.5,
    });
  } finally {
    await Promise.all([browser.close(), platform.close()]);
  }
}

void main();
