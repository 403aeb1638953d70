import { setStore } from '@/services/store';

import { applyPreferences } from './applyPreferences';
import { createStore, type StateOf } from './createStore';
import { oneCustomerAtATime } from './oneCustomerAtATime';
import { keptSlices, slices } from './slices';
import { watchers } from './watchers';

declare module '@/services/store/rootState' {
  interface RootState extends StateOf<typeof slices> {}
}

/** Builds the app's store, and gives it to the code outside the components. */
export function createAppStore() {
  const middleware = [applyPreferences, oneCustomerAtATime];
  const built = createStore({ slices, keptSlices, watchers, middleware });
  setStore(built);
  return built;
}
