import type { Effect } from 'redux-saga/effects';
import { call, race } from 'typed-redux-saga';

import { getCurrentRoute, onStep } from './service';

/** Remembers the page in front. Whoever has left it by the time of a slow answer must not be pulled back. */
export function pageInFront() {
  const page = getCurrentRoute()?.key;
  return { isLeft: () => getCurrentRoute()?.key !== page };
}

/** The same for work that goes on when its page is left: whoever has opened that page anew waits there again. */
export function pageOfWork() {
  const name = getCurrentRoute()?.name;
  return { isLeft: () => getCurrentRoute()?.name !== name };
}

/**
 * For work that ends by opening a page: it is cancelled, and gives nothing, when the page in front is left.
 * Never for an order: that remembers `pageOfWork`, and tells its end with `showEnd`.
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
