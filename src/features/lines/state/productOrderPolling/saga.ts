import { call, delay, put, race } from 'typed-redux-saga';

import { setOrderStateForUuid } from '@/features/ordering/state';
import type { ProductOrder } from '@/platform';

import { handlePollingError, type ErrorMapForOrderState } from './outcome';
import { checkOrderForStatus, isFinalOrderState, POLLING_INTERVAL, refreshCacheAfterOrder } from './reading';

const POLLING_LIMIT = 10_000;

/** The store's slot is shared with other pollings, so each keeps what it has read itself. */
interface Reading {
  order?: ProductOrder;
}

/** An order whose end is unknown may still be carried out: it must be told as neither done nor failed. */
export type OrderEnd = { end: 'completed'; order: ProductOrder } | { end: 'failed' } | { end: 'unknown' };

function endOf(order?: ProductOrder): OrderEnd {
  if (order?.state === 'COMPLETED') return { end: 'completed', order };
  return { end: order?.state === 'FAILED' ? 'failed' : 'unknown' };
}

/** Ends when the order is completed or has failed, or when a request fails. */
function* pollProductOrder(uuid: string, last: Reading) {
  try {
    while (true) {
      last.order = (yield* call(checkOrderForStatus, uuid)) ?? last.order;
      if (isFinalOrderState(last.order?.state)) return;
      yield* delay(POLLING_INTERVAL);
    }
  } catch (error) {
    console.info('An order could not be followed', error);
  }
}

/**
 * Waits up to ten seconds for an accepted order, and tells how it ended. Never throws.
 * A setback is stored for the map's result page; with `notify`, or without a map, a toast tells it.
 */
export function* triggerProductOrderPolling(uuid: string, errorMap?: ErrorMapForOrderState | null, notify = false) {
  const last: Reading = {};
  try {
    yield* race([call(pollProductOrder, uuid, last), delay(POLLING_LIMIT)]);
    const state = last.order?.state ?? null;
    refreshCacheAfterOrder(state);
    yield* handlePollingError(state, errorMap, notify);
    return endOf(last.order);
  } finally {
    yield* put(setOrderStateForUuid(null, null));
  }
}
