import { call, delay, race } from 'typed-redux-saga';

import type { ProductOrder } from '@/platform';

import { handlePollingError, type ErrorMapForOrderState } from './outcome';
import { followOrder, refreshCacheAfterOrder, type OrderReading } from './reading';

const POLLING_LIMIT = 10_000;

/** An order whose end is unknown may still be carried out: it must be told as neither done nor failed. */
export type OrderEnd = { end: 'completed'; order: ProductOrder } | { end: 'failed' } | { end: 'unknown' };

function endOf(order?: ProductOrder): OrderEnd {
  if (order?.state === 'COMPLETED') return { end: 'completed', order };
  return { end: order?.state === 'FAILED' ? 'failed' : 'unknown' };
}

/**
 * Waits up to ten seconds for an accepted order, and tells how it ended. Never throws.
 * A setback is stored for the map's result page; with `notify`, or without a map, a toast tells it.
 */
export function* triggerProductOrderPolling(uuid: string, errorMap?: ErrorMapForOrderState | null, notify = false) {
  const last: OrderReading = {};
  yield* race([call(followOrder, uuid, last), delay(POLLING_LIMIT)]);
  const state = last.order?.state ?? null;
  refreshCacheAfterOrder(state);
  yield* handlePollingError(state, errorMap, notify);
  return endOf(last.order);
}
