import { routeTable, type NavigatorTable } from './routes';

/** Only signed-out pages are animated, and only animated pages can be closed by a swipe. */
const hasPageWithoutSwipe = (flow: NavigatorTable) =>
  flow.kind === 'tabs' || flow.look !== 'signedOut' || Object.values(flow.routes).some(page => page.noSwipe);

test("a swipe on a page with `noSwipe` doesn't close its whole flow", () => {
  const closable = Object.entries(routeTable.routes).filter(
    ([, { noSwipe, navigator }]) => !noSwipe && navigator && hasPageWithoutSwipe(navigator),
  );
  expect(closable.map(([name]) => name)).toEqual([]);
});
