import { delay, put, select, take } from 'typed-redux-saga';

import { SETTLING, watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { whileLoading } from '@/services/store';

import { isLineBeingReadSelector } from '../usage/selectors';
import { dismissSnackbar, showSnackbar } from './actions';

/** Lets the page come in that shows what was bought, and begin to read it. */
const ARRIVAL = 2000;

interface Celebration {
  /** Null where the page itself says enough. */
  readonly text: string | null;
  /** Only whoever has waited for the purchase is asked for a rating, and only where it ends. */
  readonly asksForRating: boolean;
}

/** Says that a purchase is done, once it can be seen. What opens over home by itself waits until this has ended. */
export function* celebratePurchase({ text, asksForRating }: Celebration) {
  const hasGoneOn = watchOwnSteps();
  yield* whileLoading('celebratePurchase', function* () {
    yield* delay(ARRIVAL);
    while (yield* select(isLineBeingReadSelector)) yield* delay(SETTLING);
    if (text !== null) {
      yield* put(showSnackbar(text));
      yield* take(dismissSnackbar.type);
    }
  });
  if (asksForRating && !hasGoneOn()) rateApp();
}
