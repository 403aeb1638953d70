import { createReducer } from '@reduxjs/toolkit';

import { isOrderEnd, orderEndedLate, orderGoesOn, orderSent, runningOrdersRead } from './actions';
import type { OrderKind, RunningOrder, UntoldOrder } from './runningOrder';

/** These stay until the lines have been read: before that, home would offer the same once more. */
const CHANGES_LINE: readonly OrderKind[] = ['plan', 'activation', 'resumption'];

export const runningOrdersReducer = createReducer<readonly RunningOrder[]>([], builder =>
  builder
    .addCase(orderSent, (orders, { payload }) => [...orders, { ...payload, isAwaited: true }])
    .addCase(orderGoesOn, (orders, { payload }) =>
      orders.map(order => (order.orderDate === payload.orderDate ? { ...order, ...payload } : order)),
    )
    .addCase(runningOrdersRead, (orders, { payload }) => {
      const isListed = ({ orderDate }: RunningOrder) => payload.some(order => order.orderDate === orderDate);
      const listed = payload.map(order => ({
        ...orders.find(({ orderDate }) => orderDate === order.orderDate),
        ...order,
      }));
      // An order may have left while the list was on its way, and a worker tells of its end by itself.
      const all = [...listed, ...orders.filter(order => order.isAwaited && !isListed(order))];
      return all.length + orders.length === 0 ? orders : all;
    })
    .addMatcher(isOrderEnd, (orders, { payload: { orderDate, isCompleted } }) =>
      orders.flatMap(order => {
        if (order.orderDate !== orderDate) return order;
        return isCompleted && CHANGES_LINE.includes(order.kind) ? { ...order, isAwaited: false } : [];
      }),
    ),
);

const MOST_UNTOLD = 20;

/**
 * The orders of whose end this device hasn't told, and those that may go through although it has told them as failed.
 * Kept there, whoever is signed in: the app may have been closed before an end was known, and the customer would buy
 * again.
 */
export const untoldOrdersReducer = createReducer<readonly UntoldOrder[]>([], builder =>
  builder
    .addCase(orderSent, (orders, { payload }) => [...orders, payload].slice(-MOST_UNTOLD))
    .addCase(orderGoesOn, (orders, { payload: { orderDate, takesCredits } }) =>
      orders.map(order => (takesCredits && order.orderDate === orderDate ? { ...order, takesCredits } : order)),
    )
    .addMatcher(isOrderEnd, (orders, { type, payload: { orderDate, isLost, isCompleted } }) => {
      const ended = orders.find(order => order.orderDate === orderDate);
      if (!ended) return orders;
      const others = orders.filter(order => order !== ended);
      if (isLost) return [...others, { ...ended, told: 'failed' }];
      // A notice in passing hardly takes back that it has failed.
      const isCorrected = type === orderEndedLate.type && isCompleted && ended.told === 'failed';
      return isCorrected ? [...others, { ...ended, told: 'completed' }] : others;
    }),
);
