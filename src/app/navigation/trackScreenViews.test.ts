import { waysThrough } from '@test/routes';

import { routeTable } from './routes';
import { screenName } from './trackScreenViews';

test('each page has its own name for analytics, and none is too long for the service', () => {
  const routes = [...new Set(waysThrough(routeTable).map(way => way.at(-1) ?? ''))];
  const names = routes.map(screenName);
  expect(new Set(names).size).toBe(routes.length);
  expect(names.filter(name => `scene_view_${name}`.length > 40)).toEqual([]);
  expect(names).toContain('preSelectPlanDuringChangePlan');
});
