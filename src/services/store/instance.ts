import type { Store, ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { Persistor } from 'redux-persist';

import type { RootState } from './rootState';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
export type AppStore = Store<RootState> & { dispatch: AppDispatch };

/** For work that ends at once. A thunk can't be cancelled, so work that waits for an answer must be a worker. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

let current: { store: AppStore; persistor: Persistor; isKept: () => boolean } | undefined;

export function setStore(built: typeof current) {
  current = built;
}

/** Returns the store, for code outside the component tree. Undefined until the store is built. */
export const getStore = () => current?.store;

/** Writes the kept slices to the device's storage, and returns whether a restart would find them there. */
export async function flushPersistedState() {
  await current?.persistor.flush();
  return current?.isKept() ?? false;
}
