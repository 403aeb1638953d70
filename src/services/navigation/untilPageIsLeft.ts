import type { Effect } from 'redux-saga/effects';
import { call, race } from 'typed-redux-saga';

import { getCurrentRoute, onStep } from './service';

/** Remembers the page in front. If `isLeft` is true when a slow answer comes, the answer must not open a page. */
export function pageInFront() {
  const page = getCurrentRoute()?.key;
  return { isLeft: () => getCurrentRoute()?.key !== page };
}

/**
 * Does the same for work that goes on after the customer has left its page. If she has opened that page again, she
 * waits for the answer there, so the page doesn't count as left.
 */
export function pageOfWork() {
  const name = getCurrentRoute()?.name;
  return { isLeft: () => getCurrentRoute()?.name !== name };
}

/**
 * Runs work that ends by opening a page. If the customer leaves the page in front, the work is cancelled and the result
 * is undefined. Never use it for an order: remember `pageOfWork()` there, and report the end with `showEnd`.
 */
export function* untilPageIsLeft<Result>(work: () => Generator<Effect, Result>) {
  const page = pageInFront();
  let unsubscribe = () => {};
  const left = new Promise<void>(resolve => {
    unsubscribe = onStep(() => page.isLeft() && resolve());
  });
  try {
    const { result } = yield* race({ result: call(work), left: call(() => left) });
    return result;
  } finally {
    unsubscribe();
  }
}
