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
  /** True if a sign-out must not cancel the worker: for the sign-out's own worker, and for those of the kept slices. */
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
 * Shows a failure of the worker as a toast, so that it stops no other worker. `resetCustomerData` cancels the worker,
 * even if the worker itself has dispatched it.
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

function* onCancel(cleanUp: () => Generator<Effect, void>) {
  try {
    yield* call(() => new Promise<never>(() => {}));
  } finally {
    yield* cleanUp();
  }
}

/**
 * Runs the work and then `cleanUp`, even if the work fails or is cancelled. Use this for a clean-up with effects, and
 * not a worker's own `finally`: after an effect there, a cancelled worker would go on with its next step.
 */
export function* withCleanUp<Result>(work: () => Generator<Effect, Result>, cleanUp: () => Generator<Effect, void>) {
  let isOver = false;
  function* end() {
    if (isOver) return;
    isOver = true;
    yield* cleanUp();
  }
  const guard = yield* fork(onCancel, end);
  try {
    const result = yield* work();
    yield* end();
    return result;
  } finally {
    guard.cancel();
  }
}

/** Marks an operation as loading for exactly as long as its work runs, and returns the work's result. */
export function* whileLoading<Result>(key: OperationKey, work: () => Generator<Effect, Result>) {
  const session = yield* getContext<Session | undefined>(SESSION);
  yield* put(setLoading(key, true));
  return yield* withCleanUp(work, function* () {
    // If the session has ended, the keys have their initial values again, and those belong to the next session.
    if (!session?.hasEnded) yield* put(setLoading(key, false));
  });
}

export type ReadOptions = Readonly<{
  /** True if a failure must show no toast. */
  silent?: boolean;
}>;

/**
 * Like `whileLoading`, for a read whose page must distinguish a failure from an empty answer. The key's error is null
 * after a successful read, and undefined until the first read has ended.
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
