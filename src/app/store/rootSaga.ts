import { call, delay, spawn } from 'typed-redux-saga';

import { reportError } from '@/services/analytics';
import { asError } from '@/services/errors';

type Watcher = () => Generator;

export type WatcherTable = Record<string, Watcher>;

/** In milliseconds. A watcher that fails again and again is restarted only after this pause. */
const RESTART_PAUSE = 1000;

function* keepRunning(watcher: Watcher) {
  for (;;) {
    try {
      return yield* call(watcher);
    } catch (error) {
      reportError(asError(error));
      yield* delay(RESTART_PAUSE);
    }
  }
}

export function* rootSaga(watchers: WatcherTable) {
  for (const watcher of Object.values(watchers)) yield* spawn(keepRunning, watcher);
}
