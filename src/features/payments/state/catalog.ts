import { call, select } from 'typed-redux-saga';

import { allOptionsSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';

/** The dashboard's catalogue. A page that a link opened may come before that has been read. */
export function* catalogAtHand() {
  return (yield* select(allOptionsSelector)) ?? (yield* call([velmora, 'getCatalog']));
}
