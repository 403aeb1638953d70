import './withoutPictures';

import { chromium } from '@playwright/test';
import { buildSync } from 'esbuild';

import { findBrowser } from '../scripts/lib/browser.mjs';
import { inProject } from '../scripts/lib/project.mjs';
import { buildChangeOfPlan, formatHistory, formatPriceList, history, priceList } from './client/work';
import { inTurns, report, timeOf } from './measure';

/**
 * The time for each record should stay about the same when there are ten times as many. A search inside a loop would
 * make it ten times as long.
 */
const GROWTH = { unit: 'times', budget: 4 };

const microsecondsEach = (records: number, work: () => unknown) => async () => ((await timeOf(work)) * 1000) / records;

async function measurePriceList() {
  const [small = NaN, large = NaN] = await inTurns(
    [priceList(10), priceList(100)].map(list => microsecondsEach(list.length, () => formatPriceList(list))),
    15,
  );
  report('one offering of a price list of 10 times the sample', small, { unit: 'µs' });
  report('one of 100 times the sample, against that', large / small, GROWTH);
}

async function measureChangeOfPlan() {
  const [small = NaN, large = NaN] = await inTurns(
    [priceList(10), priceList(100)].map(list => microsecondsEach(list.length, () => buildChangeOfPlan(list))),
    15,
  );
  report('a change of plan, by offering: 100 times the sample against 10', large / small, GROWTH);
}

async function measureHistory() {
  const measurement = (length: number, times: number) => {
    const payments = history(length);
    const list = priceList(times);
    return microsecondsEach(length, () => formatHistory(payments, list));
  };
  const [short = NaN, long = NaN, withLargeList = NaN] = await inTurns(
    [measurement(1000, 1), measurement(10_000, 1), measurement(10_000, 100)],
    15,
  );
  report('one payment of 1,000', short, { unit: 'µs' });
  report('one of 10,000, against that', long / short, GROWTH);
  report('10,000 with the large price list, against the sample', withLargeList / long, GROWTH);
}

/** Measures in a new page each time, since a customer's browser runs this code for the first time too. */
async function measureSlowBrowser() {
  const entryPoints = [inProject('bench', 'client', 'work.ts')];
  const [script] = buildSync({
    entryPoints,
    bundle: true,
    write: false,
    globalName: 'work',
    // The library's clock reads the settings from here.
    define: { 'process.env': '{}' },
    loader: { '.png': 'empty', '.jpg': 'empty' },
  }).outputFiles;
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const [time = NaN] = await inTurns([
      async () => {
        const page = await browser.newPage();
        const devTools = await page.context().newCDPSession(page);
        await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
        await page.addScriptTag({ content: script?.text });
        return page.evaluate<number>('work.timeOfSample()').finally(() => page.close());
      },
    ]);
    report('the sample in a browser slowed four times (aim: below 50)', time, { unit: 'ms' });
  } finally {
    await browser.close();
  }
}

async function main() {
  await measurePriceList();
  await measureChangeOfPlan();
  await measureHistory();
  await measureSlowBrowser();
}

void main();
