import { expect, test, tokenOf } from '../support';
import { forgetBetweenStarts, readLinks, startCold, watchWaiting } from '../support/links';
import { flawsOf } from '../support/pages';
import { orderCategories } from '../support/payments';
import { scan } from '../support/scan';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

/**
 * The test learns the routes only from the running app. So there is a fixed number of tests, and each takes its share
 * of the routes.
 */
const SHARES = 12;

const NOBODY = 'nobody';

/** Left out, because its sample spinners never stop. Other tests cover this page. */
const GALLERY = 'styleGuide';

/**
 * Visits each link as these customers. Signed out, all links under "connected" wait for the sign-in in the same way, so
 * only one of them is visited signed out.
 */
const visitorsOf = (path: string) => (path.startsWith('connected/') ? ['aina', 'ben'] : [NOBODY, 'aina', 'ben']);

for (let share = 0; share < SHARES; share++) {
  test(`a link to any route, without parameters, ends on a sound page (${share + 1} of ${SHARES})`, async ({
    page,
    preview,
    control,
    pageFaults,
  }) => {
    const { open, closed } = await readLinks(page);
    // The app refuses all closed routes before it draws anything, so two of them are enough.
    const paths = [...open, ...closed.slice(0, 2)]
      .filter(path => path !== GALLERY)
      .filter((_, index) => index % SHARES === share);
    expect(paths).not.toEqual([]);
    test.setTimeout(test.info().timeout * paths.length);

    const tokens: Record<string, string> = { aina: await tokenOf(page, 'aina'), ben: await tokenOf(page, 'ben') };
    const waitingFor = await watchWaiting(page);
    // Many links end on these two pages, so they are scanned only with the links that name them.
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
