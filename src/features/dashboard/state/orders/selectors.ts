import { ownerIdSelector } from '@/features/account/state';
import { platformNow, type Ouid, type ProductOrder } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { currentSubscriptionOuidSelector, currentSubscriptionSelector } from '../dashboard/currentLineSelectors';
import { updateOrders, type OrderUpdate } from './actions';
import { hasUntoldEnd, LATEST_ARRIVAL, type OrderRecord } from './record';
import { isRepeatedBy, ordersReducer } from './reducer';
import { endOfState, isSameSubject, subjectOf, type OrderKind, type OrderSubject } from './subject';

/** Those of the customer who is signed in. */
export const ordersSelector = createSelector(
  [(state: RootState) => state.orders, ownerIdSelector],
  (orders, customer) => orders.filter(({ owner }) => !owner || owner === customer),
);

/** In milliseconds. What runs longer is a number on its way from another operator, which has a card of its own. */
const LONGEST_RUN = 86_400_000;

export const runningOrdersSelector = createSelector([ordersSelector], orders =>
  orders.filter(
    ({ phase, orderDate }) => (phase === 'sent' || phase === 'running') && orderDate > platformNow() - LONGEST_RUN,
  ),
);

/** The order of that kind that runs for the line, if any. Without a line, for any. */
export const runningOrderSelector = (state: RootState, kind: OrderKind, line: Ouid | null = null) =>
  runningOrdersSelector(state).find(order => isSameSubject(order, { kind, line }));

/** Those that have ended without a word to the customer. What she has sent once more may still succeed. */
export const untoldEndsSelector = createSelector([ordersSelector, runningOrdersSelector], (orders, running) =>
  orders
    .filter(hasUntoldEnd)
    .filter(order => order.phase === 'completed' || !running.some(later => isRepeatedBy(order, later))),
);

/** What the customer has ordered for the same purpose, and may have been carried out without a word to her. */
export function possibleDuplicatesSelector(state: RootState, subject: OrderSubject) {
  const running = runningOrdersSelector(state);
  const mayHaveArrived = ({ wasLost, orderDate }: OrderRecord) => wasLost && orderDate > platformNow() - LATEST_ARRIVAL;
  return ordersSelector(state).filter(
    order => isSameSubject(order, subject) && (running.includes(order) || hasUntoldEnd(order) || mayHaveArrived(order)),
  );
}

/** The orders whose eSIM is still to be installed on the current line. A line that was just made may not be read yet. */
export const esimOrdersSelector = createSelector([ordersSelector, currentSubscriptionOuidSelector], (orders, current) =>
  orders.filter(({ hasEsim, line }) => hasEsim && (line === null || line === current)),
);

/** The serial number of the current line's eSIM, until that is installed. */
export function esimToInstallSelector(state: RootState) {
  const isReady = esimOrdersSelector(state).some(({ phase, line }) => phase === 'completed' && line !== null);
  const products = currentSubscriptionSelector(state)?.products ?? [];
  return isReady ? products.find(({ name }) => name === 'RZESIM')?.productSerialNumber : undefined;
}

/** What the platform's list says of the orders in it, and of those for which it was read. */
export function updatesFromList(
  listed: readonly ProductOrder[],
  known: readonly OrderRecord[],
): readonly OrderUpdate[] {
  const orders = listed.flatMap((order): OrderRecord | [] => {
    const subject = subjectOf(order);
    return subject ? { ...subject, uuid: order.uuid, phase: endOfState(order.state) ?? 'running' } : [];
  });
  const absent = known.filter(
    ({ isAwaited, orderDate }) => !isAwaited && !orders.some(order => order.orderDate === orderDate),
  );
  return [
    ...orders.map(order => ({ orderDate: order.orderDate, is: 'listed', order }) as const),
    ...absent.map(
      ({ orderDate }) => ({ orderDate, is: 'unlisted', isOld: orderDate < platformNow() - LONGEST_RUN }) as const,
    ),
  ];
}

/** Whether an order has ended by that news, so that what was read before it shows the customer's data as it was. */
export function hasNewEnd(state: RootState, news: readonly OrderUpdate[]) {
  const orders = ordersReducer(state.orders, updateOrders(news));
  const phaseOf = ({ orderDate }: OrderRecord) => orders.find(order => order.orderDate === orderDate)?.phase;
  return state.orders.some(order => phaseOf(order) !== order.phase && phaseOf(order) !== 'running');
}
