import { call, select } from 'typed-redux-saga';

import { customerOuidSelector } from '@/features/account/state';
import { allOptionsSelector } from '@/features/dashboard/state';
import { velmora, type OrderOuid } from '@/platform';
import type { RootState } from '@/services/store';

/** The dashboard's catalogue. A page that a link opened may come before that has been read. */
export function* catalogAtHand() {
  return (yield* select(allOptionsSelector)) ?? (yield* call([velmora, 'getCatalog']));
}

/** An order names a customer who isn't known yet as 0. */
export const ordererOuidSelector = (state: RootState): OrderOuid => customerOuidSelector(state) ?? 0;
