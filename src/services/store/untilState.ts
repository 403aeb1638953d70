import type { AppStore } from './instance';
import type { RootState } from './rootState';

/** Resolves as soon as `isAsWanted` returns true for the store's state. */
export const untilState = (store: AppStore, isAsWanted: (state: RootState) => unknown) =>
  new Promise<void>(resolve => {
    const unsubscribe = store.subscribe(check);
    function check() {
      if (!isAsWanted(store.getState())) return;
      unsubscribe();
      resolve();
    }
    check();
  });
