import { call, delay, race, select, take } from 'typed-redux-saga';

import { watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { inTurn } from '@/services/turns';

import { isLineBeingReadSelector } from '../usage/selectors';
import { showNotice } from './showNotice';

/** Gives the customer time to see the page that shows what was bought. In milliseconds. */
const ARRIVAL = 2000;

/** How long the notice waits for the page at most, in milliseconds. */
const PATIENCE = 3000;

interface Celebration {
  /** Null if the page itself says enough. */
  readonly text: string | null;
  /** Set this only at the end of a purchase for which the customer has waited. */
  readonly asksForRating: boolean;
  /** True if the page contradicts the text until the line has been read again. */
  readonly awaitsPage?: boolean;
}

function* untilLineIsRead() {
  while (yield* select(isLineBeingReadSelector)) yield* take('*');
}

/** Tells the customer that a purchase is done, and may ask for a rating. */
export function* celebratePurchase({ text, asksForRating, awaitsPage = false }: Celebration) {
  const hasGoneOn = watchOwnSteps();
  yield* inTurn(
    'orderEnd',
    function* () {
      if (text !== null) yield* showNotice(text);
    },
    function* () {
      yield* delay(ARRIVAL);
      if (awaitsPage) yield* race([call(untilLineIsRead), delay(PATIENCE)]);
    },
  );
  if (asksForRating && !hasGoneOn()) rateApp();
}
