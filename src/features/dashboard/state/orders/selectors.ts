import { ownerIdSelector } from '@/features/account/state';
import { platformNow, type Ouid, type ProductOrder } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { currentSubscriptionOuidSelector, currentSubscriptionSelector } from '../dashboard/currentLineSelectors';
import { updateOrders, type OrderUpdate } from './actions';
import { hasUntoldEnd, REPETITION_PERIOD, type OrderRecord } from './record';
import { isRepeatedBy, ordersReducer } from './reducer';
import { endOfState, isSameSubject, subjectOf, type OrderKind, type OrderSubject } from './subject';

/** The orders of the customer who is signed in. */
export const ordersSelector = createSelector(
  [(state: RootState) => state.orders, ownerIdSelector],
  (orders, customer) => orders.filter(({ owner }) => !owner || owner === customer),
);

/** In milliseconds. Only bringing a number from another operator takes longer. The dashboard shows that separately. */
const LONGEST_RUN = 86_400_000;

export const runningOrdersSelector = createSelector([ordersSelector], orders =>
  orders.filter(
    ({ phase, orderDate }) => (phase === 'sent' || phase === 'running') && orderDate > platformNow() - LONGEST_RUN,
  ),
);

/** A running order of this kind for the line, or for any line if none is given. */
export const runningOrderSelector = (state: RootState, kind: OrderKind, line: Ouid | null = null) =>
  runningOrdersSelector(state).find(order => isSameSubject(order, { kind, line }));

/** The ended orders that the customer must be told about. A failure waits while the same order, sent again, runs. */
export const untoldEndsSelector = createSelector([ordersSelector, runningOrdersSelector], (orders, running) =>
  orders
    .filter(hasUntoldEnd)
    .filter(order => order.phase === 'completed' || !running.some(later => isRepeatedBy(order, later))),
);

/** The customer's earlier orders for the same that still run, or may have been carried out without her knowledge. */
export function possibleDuplicatesSelector(state: RootState, subject: OrderSubject) {
  const running = runningOrdersSelector(state);
  const mayHaveArrived = ({ wasLost, orderDate }: OrderRecord) =>
    wasLost && orderDate > platformNow() - REPETITION_PERIOD;
  return ordersSelector(state).filter(
    order => isSameSubject(order, subject) && (running.includes(order) || hasUntoldEnd(order) || mayHaveArrived(order)),
  );
}

/** The orders whose eSIM isn't installed yet, for the current line or for a new line that hasn't been read yet. */
export const esimOrdersSelector = createSelector([ordersSelector, currentSubscriptionOuidSelector], (orders, current) =>
  orders.filter(({ hasEsim, line }) => hasEsim && (line === null || line === current)),
);

/** The serial number of the current line's eSIM until the customer installs it. */
export function esimToInstallSelector(state: RootState) {
  const isReady = esimOrdersSelector(state).some(({ phase, line }) => phase === 'completed' && line !== null);
  const products = currentSubscriptionSelector(state)?.products ?? [];
  return isReady ? products.find(({ name }) => name === 'RZESIM')?.productSerialNumber : undefined;
}

/** Returns what the platform's list says about the orders in it, and about the known orders that it lacks. */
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

/** Whether one of these updates ends an order. The customer's data may then have changed since it was read. */
export function hasNewEnd(state: RootState, updates: readonly OrderUpdate[]) {
  const orders = ordersReducer(state.orders, updateOrders(updates));
  const phaseOf = ({ orderDate }: OrderRecord) => orders.find(order => order.orderDate === orderDate)?.phase;
  return state.orders.some(order => phaseOf(order) !== order.phase && phaseOf(order) !== 'running');
}
