import type { Effect } from 'redux-saga/effects';
import { call, race } from 'typed-redux-saga';

import { getCurrentRoute, navigationRef } from './service';

/**
 * For work that ends by opening a page: it is cancelled, and gives nothing, when the page in front is left.
 * A slow answer would otherwise pull the customer back into what they have turned away from. Never for an order.
 */
export function* untilPageIsLeft<Result>(work: () => Generator<Effect, Result>) {
  const page = getCurrentRoute()?.key;
  let unsubscribe = () => {};
  const left = new Promise<void>(resolve => {
    unsubscribe = navigationRef.addListener('state', () => getCurrentRoute()?.key !== page && resolve());
  });
  try {
    const { result } = yield* race({ result: call(work), left: call(() => left) });
    return result;
  } finally {
    unsubscribe();
  }
}
