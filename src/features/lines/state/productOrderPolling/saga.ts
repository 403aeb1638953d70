import type { ProductOrder } from '@/platform';

import type { EndOfOrder } from './outcome';
import { waitForOrder } from './reading';

const POLLING_LIMIT = 10_000;

type OrderEnd =
  { end: 'completed'; order: ProductOrder } | { end: Exclude<EndOfOrder, 'completed'>; order?: undefined };

function endOf(order?: ProductOrder): OrderEnd {
  if (order?.state === 'COMPLETED') return { end: 'completed', order };
  return { end: order?.state === 'FAILED' ? 'failed' : 'unknown' };
}

/** Waits up to ten seconds for an accepted order, and gives its end, which the caller tells. Never throws. */
export function* triggerProductOrderPolling(uuid: string) {
  return endOf(yield* waitForOrder(uuid, POLLING_LIMIT));
}
