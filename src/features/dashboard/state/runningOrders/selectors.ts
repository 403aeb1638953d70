import { ownerIdSelector } from '@/features/account/state';
import { platformNow, type ProductOrder } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { isSubscriptionOFF } from '../subscriptions/predicates';
import { subscriptionByOuidSelector } from '../subscriptions/selectors';
import {
  isFinalOrderState,
  isSameSubject,
  runningOrderOf,
  type EndedOrder,
  type OrderKind,
  type OrderSubject,
  type RunningOrder,
} from './runningOrder';

export const runningOrdersSelector = (state: RootState) => state.runningOrders;

/** Those for which no worker waits. */
export const leftOrdersSelector = createSelector([runningOrdersSelector], orders =>
  orders.filter(({ isAwaited }) => !isAwaited),
);

/** The order that runs for the same purpose, if any. */
export const sameOrderSelector = (state: RootState, subject: OrderSubject) =>
  runningOrdersSelector(state).find(order => isSameSubject(order, subject));

/** Whether such an order runs, for any line. */
export const isKindRunningSelector = (state: RootState, ...kinds: readonly OrderKind[]) =>
  runningOrdersSelector(state).some(({ kind }) => kinds.includes(kind));

/** In milliseconds. What runs longer is a number on its way from another operator, which has a card of its own. */
const LONGEST_RUN = 86_400_000;

export function turnsLineOnSelector(state: RootState, { kind, line }: OrderSubject) {
  const known = kind === 'plan' && line !== null && subscriptionByOuidSelector(state, line);
  return Boolean(known && isSubscriptionOFF(known));
}

export const isSameOrder = (a: Pick<ProductOrder, 'orderDate'>) => (b: Pick<ProductOrder, 'orderDate'>) =>
  a.orderDate === b.orderDate;

/** In milliseconds. An order that was lost on its way is passed on within minutes, and the next press may come later. */
const LONGEST_LOSS = 3_600_000;

/** What the customer has ordered for the same purpose, and may have been carried out without a word to her. */
export function doubtfulOrdersSelector(state: RootState, subject: OrderSubject): readonly RunningOrder[] {
  const running = runningOrdersSelector(state);
  const lost = state.untoldOrders.filter(
    order =>
      order.owner === ownerIdSelector(state) &&
      order.orderDate > platformNow() - LONGEST_LOSS &&
      !running.some(isSameOrder(order)),
  );
  return [...running, ...lost].filter(order => isSameSubject(order, subject));
}

const hasEnded = ({ state }: ProductOrder) => isFinalOrderState(state);

/** What is under way by the platform's list. */
export const runningOrdersIn = (listed: readonly ProductOrder[]) =>
  listed
    .filter(order => !hasEnded(order))
    .flatMap(order => runningOrderOf(order) ?? [])
    .filter(({ orderDate }) => orderDate > platformNow() - LONGEST_RUN);

const endedOrdersIn = (listed: readonly ProductOrder[]): readonly EndedOrder[] =>
  listed.filter(hasEnded).flatMap(order => {
    const ended = runningOrderOf(order);
    return ended ? { ...ended, isCompleted: order.state === 'COMPLETED' } : [];
  });

/** What the platform's list says that the app doesn't know yet. */
export function orderNewsIn(state: RootState, listed: readonly ProductOrder[]) {
  const left = leftOrdersSelector(state);
  const known = (order: RunningOrder) => runningOrdersSelector(state).find(isSameOrder(order));
  const untold = (order: RunningOrder) => state.untoldOrders.find(isSameOrder(order));
  function isNews(order: EndedOrder) {
    const kept = untold(order);
    // Of one that was told as failed, only a success is news, unless it was seen to run since.
    return kept && (!kept.told || (kept.told === 'failed' && (order.isCompleted || known(order))));
  }
  // The platform lists an order from the moment at which it takes it.
  const lost = left.filter(order => !order.uuid && !listed.some(isSameOrder(order)));
  const toTell = [...endedOrdersIn(listed), ...lost.map(order => ({ ...order, isCompleted: false, isLost: true }))]
    .filter(order => isNews(order) && !known(order)?.isAwaited)
    .map(order => ({ ...untold(order), ...known(order), ...order }));
  const running = runningOrdersIn(listed);
  return {
    /** Those that have ended while nobody waited for them. */
    toTell,
    /** What was read before shows the customer's data as it was. */
    hasChange: toTell.length > 0 || left.some(order => !running.some(isSameOrder(order))),
  };
}
