import { call, delay, put, race, select } from 'typed-redux-saga';

import {
  isSubscriptionVisible,
  reloadSubscriptions,
  selectSubscription,
  subscriptionByOuidSelector,
} from '@/features/dashboard/state';
import { followOrder, isFinalOrderState, refreshCacheAfterOrder, type OrderReading } from '@/features/lines/state';
import type { Ouid, ProductOrder } from '@/platform';

const WAIT_LIMIT = 30_000;

const lineOf = ({ orderItems }: ProductOrder) =>
  orderItems?.flatMap(({ product }) => product?.productRelationships ?? []).find(({ type }) => type === 'PARENT')
    ?.targetProductOuid;

function* selectOrderSubscription(ouid: Ouid) {
  if (!(yield* call(reloadSubscriptions))) return;
  const line = yield* select(subscriptionByOuidSelector, ouid);
  if (line && isSubscriptionVisible(line)) yield* put(selectSubscription(line));
}

function* follow(uuid: string, last: OrderReading) {
  yield* call(followOrder, uuid, last);
  refreshCacheAfterOrder(last.order?.state);
  const line = last.order?.state === 'COMPLETED' && lineOf(last.order);
  if (line) yield* call(selectOrderSubscription, line);
}

/**
 * Waits up to 30 seconds for an order, and makes its line current once that is in service. Gives the state last read,
 * or null when none was.
 */
export function* orderStatusCheck(uuid?: string | null) {
  const last: OrderReading = {};
  if (uuid) yield* race([call(follow, uuid, last), delay(WAIT_LIMIT)]);
  const state = last.order?.state ?? null;
  if (!isFinalOrderState(state)) refreshCacheAfterOrder(state);
  return state;
}
