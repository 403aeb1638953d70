import { combineReducers, configureStore, type Middleware, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';

import { orElse } from '@/device/outcomes';
import { storage } from '@/device/phone/storage';
import { waitAtMost } from '@/device/timeLimit';
import { tokenRestored } from '@/platform';
import { resetCustomerData } from '@/services/store';

import { rootSaga, type WatcherTable } from './rootSaga';

type SliceTable = Record<string, (state: never, action: never) => unknown>;

export type StateOf<Slices extends SliceTable> = {
  readonly [Key in keyof Slices]: ReturnType<Slices[Key]>;
};

interface StoreTables<Slices extends SliceTable> {
  slices: Slices;
  keptSlices: readonly string[];
  watchers: WatcherTable;
  /** Runs after the thunks, before reducers and workers. */
  middleware?: readonly Middleware[];
}

/** In milliseconds. The start doesn't wait longer for the stored state. */
const STORAGE_PATIENCE = 5000;

/** Stores the kept slices. If they can't be read in time, nothing is written, so that the next start finds them. */
function keptStorage() {
  let isRead = false;
  let isKept = true;
  return {
    async getItem(key: string) {
      const read = await waitAtMost(
        STORAGE_PATIENCE,
        storage.get(key).then(stored => ({ stored })),
      );
      isRead = read !== null;
      return read?.stored;
    },
    /** Writes only after the platform client has looked: it takes a missing state for the app's first start. */
    async setItem(key: string, value: string) {
      await tokenRestored;
      isKept = isRead && (await orElse(false, () => storage.set(key, value).then(() => true)));
    },
    removeItem: storage.remove,
    /** Whether the last write was stored. A browser may refuse to store anything. */
    isKept: () => isKept,
  };
}

function createRootReducer<Slices extends SliceTable>({ slices, keptSlices }: StoreTables<Slices>) {
  // TypeScript can't work out the library's types for a generic table.
  const combined = combineReducers<object>(slices) as Reducer<StateOf<Slices>, UnknownAction, object>;
  const keptOf = (state: object) =>
    Object.fromEntries(Object.entries(state).filter(([key]) => keptSlices.includes(key)));

  return (state: StateOf<Slices> | undefined, action: UnknownAction) =>
    combined(state && resetCustomerData.match(action) ? keptOf(state) : state, action);
}

/** Builds a store from its tables, starts the watchers and begins to restore the kept slices. */
export function createStore<Slices extends SliceTable>(tables: StoreTables<Slices>) {
  const kept = keptStorage();
  const persistence = {
    key: 'root',
    keyPrefix: '',
    whitelist: [...tables.keptSlices],
    // Turns off the library's own time limit. Its timer would go on after the read, and keep a test's process alive.
    timeout: 0,
    storage: kept,
  };
  const sagaMiddleware = createSagaMiddleware();
  const store = configureStore({
    reducer: persistReducer(persistence, createRootReducer(tables)),
    middleware: defaults =>
      // Both checks go through all values in the forms, passwords too, and the second one prints them.
      defaults({ immutableCheck: false, serializableCheck: false }).concat(
        ...(tables.middleware ?? []),
        sagaMiddleware,
      ),
    devTools: false,
  });
  sagaMiddleware.run(rootSaga, tables.watchers);
  return { store, persistor: persistStore(store), isKept: kept.isKept };
}
