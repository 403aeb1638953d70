import { waitAtMost } from '@/device/timeLimit';
import { untilState, type AppStore } from '@/services/store';

import { isUsageAwaitedSelector } from '../usage/selectors';
import { fetchDashboardData } from './actions';
import { hasRefreshedAtLeastOnceSelector } from './selectors';

/** In milliseconds. If the load takes longer, the page opens with placeholders. */
const PATIENCE = 500;

async function untilLoaded(store: AppStore) {
  await untilState(store, hasRefreshedAtLeastOnceSelector);
  // The load requests the usage at its end.
  await untilState(store, state => !isUsageAwaitedSelector(state));
}

/** Starts the first load before the dashboard opens, so that the page can be complete when it is first drawn. */
export async function loadDashboardAhead(store: AppStore) {
  store.dispatch(fetchDashboardData());
  await waitAtMost(PATIENCE, untilLoaded(store));
}
