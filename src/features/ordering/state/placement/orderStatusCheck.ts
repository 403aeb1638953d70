import { call, put, select, type SagaGenerator } from 'typed-redux-saga';

import {
  endOfState,
  isSubscriptionVisible,
  reloadSubscriptions,
  selectSubscription,
  subjectOf,
  subscriptionByOuidSelector,
  waitForOrder,
} from '@/features/dashboard/state';
import type { Ouid } from '@/platform';

const WAIT_LIMIT = 30_000;

export function* selectOrderSubscription(ouid: Ouid) {
  if (!(yield* call(reloadSubscriptions))) return;
  const line = yield* select(subscriptionByOuidSelector, ouid);
  if (line && isSubscriptionVisible(line)) yield* put(selectSubscription(line));
}

/** "unknown" means that the order could never be read. */
export type OrderStatus = 'completed' | 'failed' | 'running' | 'unknown';

/** Waits up to 30 seconds for an order's end and returns its status. The line of a completed order becomes current. */
export function* orderStatusCheck(uuid?: string | null): SagaGenerator<OrderStatus> {
  const order = yield* waitForOrder(uuid, WAIT_LIMIT);
  if (!order) return 'unknown';
  const status = endOfState(order.state) ?? 'running';
  const line = status === 'completed' && subjectOf(order)?.line;
  if (line) yield* call(selectOrderSubscription, line);
  return status;
}
