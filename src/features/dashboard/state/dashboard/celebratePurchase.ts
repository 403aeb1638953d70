import { call, delay, race, select, take } from 'typed-redux-saga';

import { watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { inTurn } from '@/services/turns';

import { isLineBeingReadSelector } from '../usage/selectors';
import { showNotice } from './showNotice';

/** Lets the page come in that shows what was bought, and read it. */
const ARRIVAL = 2000;

/** On a slow network the page follows its text. */
const PATIENCE = 3000;

interface Celebration {
  /** Null where the page itself says enough. */
  readonly text: string | null;
  /** Only whoever has waited for the purchase is asked for a rating, and only where it ends. */
  readonly asksForRating: boolean;
  /** Until it has been read anew, the page would contradict the text. */
  readonly awaitsPage?: boolean;
}

function* untilLineIsRead() {
  while (yield* select(isLineBeingReadSelector)) yield* take('*');
}

/** Says that a purchase is done. */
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
