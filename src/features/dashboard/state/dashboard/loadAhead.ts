import { waitAtMost } from '@/device/timeLimit';
import { untilState, type AppStore } from '@/services/store';

import { isUsageAwaitedSelector } from '../usage/selectors';
import { fetchDashboardData } from './actions';
import { hasRefreshedAtLeastOnceSelector } from './selectors';

/** A page that would have to wait longer opens with its placeholders. */
const PATIENCE = 500;

async function untilLoaded(store: AppStore) {
  await untilState(store, hasRefreshedAtLeastOnceSelector);
  // The load asks for it at its end.
  await untilState(store, state => !isUsageAwaitedSelector(state));
}

/** Begins the first load before its page opens. With what was read ahead the page is then drawn once, and whole. */
export async function loadDashboardAhead(store: AppStore) {
  store.dispatch(fetchDashboardData());
  await waitAtMost(PATIENCE, untilLoaded(store));
}
