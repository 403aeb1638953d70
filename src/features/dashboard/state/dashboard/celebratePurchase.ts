import { delay, put, select, take } from 'typed-redux-saga';

import { isPageCovered } from '@/kit/modals/modalTurns';
import { SETTLING, watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { whileLoading } from '@/services/store';

import { isLineBeingReadSelector } from '../usage/selectors';
import { dismissSnackbar, showSnackbar } from './actions';

/** Lets the page come in that shows what was bought, and read it. */
const ARRIVAL = 2000;

interface Celebration {
  /** Null where the page itself says enough. */
  readonly text: string | null;
  /** Only whoever has waited for the purchase is asked for a rating, and only where it ends. */
  readonly asksForRating: boolean;
  /** Until it has been read anew, the page would contradict the text. */
  readonly awaitsPage?: boolean;
}

/** Says that a purchase is done. What opens over home by itself waits until this has ended. */
export function* celebratePurchase({ text, asksForRating, awaitsPage = false }: Celebration) {
  const hasGoneOn = watchOwnSteps();
  const wasCovered = yield* whileLoading('celebratePurchase', function* () {
    yield* delay(ARRIVAL);
    while (awaitsPage && (yield* select(isLineBeingReadSelector))) yield* delay(SETTLING);
    // A question that the customer has opened meanwhile comes first.
    const isCovered = isPageCovered();
    if (text !== null) {
      yield* put(showSnackbar(text));
      yield* take(dismissSnackbar.type);
    }
    return isCovered;
  });
  if (asksForRating && !wasCovered && !hasGoneOn()) rateApp();
}
