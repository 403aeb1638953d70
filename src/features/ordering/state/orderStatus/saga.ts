import { call, put, select } from 'typed-redux-saga';

import {
  isSubscriptionVisible,
  reloadSubscriptions,
  selectSubscription,
  subscriptionByOuidSelector,
} from '@/features/dashboard/state';
import { waitForOrder } from '@/features/lines/state';
import type { Ouid, ProductOrder } from '@/platform';

const WAIT_LIMIT = 30_000;

const lineOf = ({ orderItems }: ProductOrder) =>
  orderItems?.flatMap(({ product }) => product?.productRelationships ?? []).find(({ type }) => type === 'PARENT')
    ?.targetProductOuid;

export function* selectOrderSubscription(ouid: Ouid) {
  if (!(yield* call(reloadSubscriptions))) return;
  const line = yield* select(subscriptionByOuidSelector, ouid);
  if (line && isSubscriptionVisible(line)) yield* put(selectSubscription(line));
}

/**
 * Waits up to 30 seconds for an order, and makes its line current once that is in service. Gives the state last read,
 * or null when none was.
 */
export function* orderStatusCheck(uuid?: string | null) {
  const order = yield* waitForOrder(uuid, WAIT_LIMIT);
  const line = order?.state === 'COMPLETED' && lineOf(order);
  if (line) yield* call(selectOrderSubscription, line);
  return order?.state ?? null;
}
