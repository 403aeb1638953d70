import type { Effect } from 'redux-saga/effects';
import { call, race } from 'typed-redux-saga';

import { getCurrentRoute, navigationRef } from './service';

/** Remembers the page in front. Whoever has left it by the time of a slow answer must not be pulled back. */
export function pageInFront() {
  const page = getCurrentRoute()?.key;
  return { isLeft: () => getCurrentRoute()?.key !== page };
}

/**
 * For work that ends by opening a page: it is cancelled, and gives nothing, when the page in front is left.
 * Never for an order: that asks `pageInFront` when it has ended.
 */
export function* untilPageIsLeft<Result>(work: () => Generator<Effect, Result>) {
  const page = pageInFront();
  let unsubscribe = () => {};
  const left = new Promise<void>(resolve => {
    unsubscribe = navigationRef.addListener('state', () => page.isLeft() && resolve());
  });
  try {
    const { result } = yield* race({ result: call(work), left: call(() => left) });
    return result;
  } finally {
    unsubscribe();
  }
}
