import type { RootState } from '@/services/store';

import { isSameSubject, type OrderKind, type OrderSubject } from './runningOrder';

export const runningOrdersSelector = (state: RootState) => state.runningOrders;

/** Whether anything is under way of which the customer waits for the end. */
export const isAnythingRunningSelector = (state: RootState) => runningOrdersSelector(state).length > 0;

/** The order that runs for the same purpose, if any. */
export const sameOrderSelector = (state: RootState, subject: OrderSubject) =>
  runningOrdersSelector(state).find(order => isSameSubject(order, subject));

/** Whether such an order runs, for any line. */
export const isKindRunningSelector = (state: RootState, ...kinds: readonly OrderKind[]) =>
  runningOrdersSelector(state).some(({ kind }) => kinds.includes(kind));
