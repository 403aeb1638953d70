import { hasRefreshedAtLeastOnceSelector } from '@/features/dashboard/state';
import { readAvailableOptionsAhead } from '@/features/plans/state';
import type { RouteName } from '@/services/navigation';
import { untilState, type AppStore } from '@/services/store';

import { loadScreenAhead } from './splashTime';

/** Where most taps on the dashboard lead. */
const NEXT_PAGES: readonly RouteName[] = [
  'recommendedPlanDuringChangePlan',
  'topUp',
  'payments',
  'helpCenter',
  'profile',
  'paymentsList',
];

/** In milliseconds. The dashboard draws itself first, and between two pages it hears the customer. */
const PAUSE = { first: 1000, next: 100 };

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** Has the next pages ready when the dashboard has come to rest, so that a tap shows them at once. */
export async function prepareTaps(store: AppStore) {
  await untilState(store, hasRefreshedAtLeastOnceSelector);
  await pause(PAUSE.first);
  for (const name of NEXT_PAGES) {
    await loadScreenAhead(name);
    await pause(PAUSE.next);
  }
  store.dispatch(readAvailableOptionsAhead());
  const { plans } = await import('../navigation/screens');
  await plans.readRecommendedPlansAhead();
}
