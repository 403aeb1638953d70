import type { Store, ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { Persistor } from 'redux-persist';

import type { RootState } from './rootState';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
export type AppStore = Store<RootState> & { dispatch: AppDispatch };

/** For what is done at once. A thunk can't be cancelled, so whatever waits for an answer is a worker. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

let current: { store: AppStore; persistor: Persistor; isKept: () => boolean } | undefined;

export function setStore(built: typeof current) {
  current = built;
}

/** The store for code outside the component tree; nothing before it is built. */
export const getStore = () => current?.store;

/** Writes the kept slices, and gives whether a restart would find them. */
export async function flushPersistedState() {
  await current?.persistor.flush();
  return current?.isKept() ?? false;
}
