import { hasRefreshedAtLeastOnceSelector } from '@/features/dashboard/state';
import { readAvailableOptionsAhead } from '@/features/plans/state';
import type { RouteName } from '@/services/navigation';
import { untilState, type AppStore } from '@/services/store';

import { loadScreenAhead } from './splashTime';

/** The pages that most taps on the dashboard open. */
const NEXT_PAGES: readonly RouteName[] = [
  'recommendedPlanDuringChangePlan',
  'topUp',
  'payments',
  'helpCenter',
  'profile',
  'paymentsList',
];

/** In milliseconds. The pauses let the dashboard draw itself first, and let it react to taps between two pages. */
const PAUSE = { first: 1000, next: 100 };

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** Loads the next pages after the dashboard has settled, so that a tap shows them at once. */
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
