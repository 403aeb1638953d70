import type { Action } from '@reduxjs/toolkit';
import type { Effect } from 'redux-saga/effects';
import { call, fork, getContext, put, race, setContext, take, takeEvery, takeLatest } from 'typed-redux-saga';

import { HandleErrorService } from '../errors';
import { setError, setLoading, type OperationKey } from '../loadingStatus';
import { resetCustomerData } from './actions';

interface ActionCreator<A extends Action> {
  type: string;
  match: (action: unknown) => action is A;
}

type Worker<A extends Action> = (action: A) => unknown;

interface WorkerOptions {
  /** For the worker that answers the reset, and for those of the kept slices. */
  survivesReset?: boolean;
}

interface Session {
  hasEnded: boolean;
}

const SESSION = 'session';

function* endOf(session: Session) {
  yield* take(resetCustomerData.type);
  session.hasEnded = true;
}

/**
 * A failure of the worker is shown and stops nobody else. The worker belongs to the session in which it started:
 * the reset cancels it, even one that it has put itself.
 */
function guarded<A extends Action>(worker: Worker<A>, { survivesReset = false }: WorkerOptions = {}) {
  function* run(action: A) {
    yield* call(worker, action);
  }
  return function* (action: A) {
    try {
      if (survivesReset) return yield* call(run, action);
      const session: Session = { hasEnded: false };
      yield* setContext({ [SESSION]: session });
      yield* race([call(endOf, session), call(run, action)]);
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  };
}

/** Runs the worker for each action of that kind; several may run at the same time. */
export function* onEvery<A extends Action>(creator: ActionCreator<A>, worker: Worker<A>, options?: WorkerOptions) {
  yield* takeEvery(creator.type, guarded(worker, options));
}

/** Runs the worker for each action of that kind, and cancels the run before it. */
export function* onLatest<A extends Action>(creator: ActionCreator<A>, worker: Worker<A>, options?: WorkerOptions) {
  yield* takeLatest(creator.type, guarded(worker, options));
}

/** Its clean-up. In the worker's own `finally` it would let one that is cancelled go on after that. */
function* unmarkIfCancelled(unmark: () => Generator<Effect, void>) {
  try {
    yield* call(() => new Promise<never>(() => {}));
  } finally {
    yield* unmark();
  }
}

/** Marks an operation as loading for exactly as long as its work runs, and gives the work's result. */
export function* whileLoading<Result>(key: OperationKey, work: () => Generator<Effect, Result>) {
  const session = yield* getContext<Session | undefined>(SESSION);
  let isMarked = true;
  function* unmark() {
    // A reset has just restored the initial keys, which belong to the next session.
    if (isMarked && !session?.hasEnded) yield* put(setLoading(key, false));
    isMarked = false;
  }
  yield* put(setLoading(key, true));
  const cleanUp = yield* fork(unmarkIfCancelled, unmark);
  try {
    const result = yield* work();
    yield* unmark();
    return result;
  } finally {
    cleanUp.cancel();
  }
}

export type ReadOptions = Readonly<{
  /** A failure shows no toast. */
  silent?: boolean;
}>;

/**
 * The same for a read whose page must tell a failure from an empty answer. The key's error says how the last read
 * ended: null when it succeeded, and nothing before the first has ended.
 */
export function* whileReading<Result>(key: OperationKey, work: () => Generator<Effect, Result>) {
  return yield* whileLoading(key, function* () {
    try {
      const result = yield* work();
      yield* put(setError(key, null));
      return result;
    } catch (error) {
      yield* put(setError(key, { type: 'FAILED' }));
      throw error;
    }
  });
}
