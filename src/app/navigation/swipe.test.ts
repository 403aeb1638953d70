import { routeTable, type NavigatorTable } from './routes';

/** Only signed out pages are animated, and only those can be swiped away. */
const hasPageWithoutSwipe = (flow: NavigatorTable) =>
  flow.kind === 'tabs' || flow.look !== 'signedOut' || Object.values(flow.routes).some(page => page.noSwipe);

test("an iPhone's swipe on a page that doesn't take it closes no whole flow", () => {
  const closable = Object.entries(routeTable.routes).filter(
    ([, { noSwipe, navigator }]) => !noSwipe && navigator && hasPageWithoutSwipe(navigator),
  );
  expect(closable.map(([name]) => name)).toEqual([]);
});
