import { call, delay, put, race, select } from 'typed-redux-saga';

import { isLoggedInSelector, loginCall } from '@/features/account/state';
import {
  isSubscriptionVisible,
  reloadSubscriptions,
  selectSubscription,
  subscriptionByOuidSelector,
} from '@/features/dashboard/state';
import {
  checkOrderForStatus,
  isFinalOrderState,
  POLLING_INTERVAL,
  refreshCacheAfterOrder,
} from '@/features/lines/state';
import { t } from '@/i18n';
import type { Ouid, ProductOrder } from '@/platform';
import { Toast } from '@/services/toast';

import { loginSelector } from '../login/selectors';
import { orderUuidSelector } from '../order/selectors';

const WAIT_LIMIT = 30_000;

/** The store's slot is shared with other pollings, so the wait keeps what it has read itself. */
interface Reading {
  order?: ProductOrder;
}

/** An account that the order has made may take a while before it can sign in. */
function* checkLogin() {
  const credentials = yield* select(loginSelector);
  while (!(yield* select(isLoggedInSelector))) {
    yield* call(loginCall, credentials, { bypassUnauthorizedRequestCheck: true });
    if (!(yield* select(isLoggedInSelector))) yield* delay(POLLING_INTERVAL);
  }
}

function* pollOrderForStatus(uuid: string, last: Reading) {
  while (true) {
    try {
      last.order = (yield* call(checkOrderForStatus, uuid)) ?? last.order;
      if (isFinalOrderState(last.order?.state)) return;
    } catch {
      Toast.show(t('error.serverError'));
    }
    yield* delay(POLLING_INTERVAL);
  }
}

const lineOf = ({ orderItems }: ProductOrder) =>
  orderItems?.flatMap(({ product }) => product?.productRelationships ?? []).find(({ type }) => type === 'PARENT')
    ?.targetProductOuid;

function* selectOrderSubscription(ouid: Ouid) {
  if (!(yield* call(reloadSubscriptions))) return;
  const line = yield* select(subscriptionByOuidSelector, ouid);
  if (line && isSubscriptionVisible(line)) yield* put(selectSubscription(line));
}

function* follow(last: Reading) {
  yield* call(checkLogin);
  const uuid = yield* select(orderUuidSelector);
  if (!uuid) return;

  yield* call(pollOrderForStatus, uuid, last);
  refreshCacheAfterOrder(last.order?.state);
  const line = last.order?.state === 'COMPLETED' && lineOf(last.order);
  if (line) yield* call(selectOrderSubscription, line);
}

/**
 * Waits up to 30 seconds for the order whose uuid is stored, and makes its line current once that is in service.
 * Gives the state last read, or null when none was. The caller forgets the order afterwards.
 */
export function* orderStatusCheck() {
  const last: Reading = {};
  yield* race([call(follow, last), delay(WAIT_LIMIT)]);
  const state = last.order?.state ?? null;
  if (!isFinalOrderState(state)) refreshCacheAfterOrder(state);
  return state;
}
