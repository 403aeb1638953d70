import type { Page } from '@playwright/test';

import { expect, test, tokenOf } from '../support';
import { forgetBetweenStarts, readLinks, startCold, watchWaiting } from '../support/links';
import { orderCategories } from '../support/payments';
import { scan } from '../support/scan';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** The routes are known only once the app runs, so each test takes every so-manieth of them. */
const SHARES = 12;

const RAW_VALUE = /.*(undefined|\bnull\b|NaN|\[object|\{\{|Invalid Date).*/g;

/** What the navigators draw around a page. */
const FRAME = /^\s*- (main|tablist|tab |button "Back"|heading .*\[level=1\]|\/url|img$)/;

const WAY_ON = /- (button|link|tab) (?!.*\[disabled\])/;

const NOBODY = 'nobody';

/** They acknowledge a choice that was made outside the app, in one heading, and end the visit. */
const LAST_WORDS = ['accepted', 'refused'];

/** Its specimens spin for ever. It has tests of its own. */
const GALLERY = 'styleGuide';

/** Signed out, all links under "connected" wait for the sign-in in the same way: one of them stands for the rest. */
const visitorsOf = (path: string) => (path.startsWith('connected/') ? ['aina', 'ben'] : [NOBODY, 'aina', 'ben']);

/** Reads the page as a screen reader does, so that labels count and covered pages don't. */
async function flawsOf(page: Page, route = '') {
  const content = await page.locator('body').ariaSnapshot();
  const rawValues = content.match(RAW_VALUE) ?? [];
  if (LAST_WORDS.includes(route)) return content.includes('- heading') ? rawValues : ['a blank page'];

  // A button that stands alone is the header's.
  const [first = '- button', ...more] = content.split('\n').filter(line => line && !FRAME.test(line));
  const isBlank = more.length === 0 && first.includes('- button');
  return [...rawValues, ...(isBlank ? ['a blank page'] : []), ...(WAY_ON.test(content) ? [] : ['no way on'])];
}

for (let share = 0; share < SHARES; share++) {
  test(`a link to any route, without parameters, ends on a sound page (${share + 1} of ${SHARES})`, async ({
    page,
    preview,
    control,
    pageFaults,
  }) => {
    const { open, closed } = await readLinks(page);
    // Closed routes are all refused before anything is drawn: a few of them stand for the rest.
    const paths = [...open, ...closed.slice(0, 2)]
      .filter(path => path !== GALLERY)
      .filter((_, index) => index % SHARES === share);
    expect(paths).not.toEqual([]);
    test.setTimeout(test.info().timeout * paths.length);

    const tokens: Record<string, string> = { aina: await tokenOf(page, 'aina'), ben: await tokenOf(page, 'ben') };
    const waitingFor = await watchWaiting(page);
    // Many links end on these two. They are scanned with the links that name them.
    const scanned = new Set<string | undefined>(['home', 'welcome']);
    await forgetBetweenStarts(page);

    for (const path of paths) {
      scanned.delete(path.split('/').at(-1));
      for (const visitor of visitorsOf(path)) {
        const where = `${path} as ${visitor}`;
        await startCold(page, path, tokens[visitor]);
        await expect
          .configure({ soft: true })
          .poll(() => waitingFor(visitor !== NOBODY), { message: `${where} waits`, intervals: [100], timeout: 20_000 })
          .toEqual([]);

        const route = await preview.route();
        const reported = (await preview.calls('analytics.logEvent')).filter(([name]) => name === 'custom_error');
        const flaws = [...(await flawsOf(page, route)), ...reported, ...pageFaults.splice(0)];
        expect.soft(flaws, where).toEqual([]);
        expect(await orderCategories(control), `orders after ${where}`).toEqual([]);

        if (!scanned.has(route)) await scan(page, where);
        scanned.add(route);
      }
    }
  });
}
