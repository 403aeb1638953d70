import { createAction, isAnyOf } from '@reduxjs/toolkit';

import type { EndedOrder, RunningOrder } from './runningOrder';

export const orderSent = createAction<RunningOrder>('ORDER_SENT');

/** The platform has accepted the order, no worker follows it any more, or it is known what pays for it. */
export const orderGoesOn =
  createAction<Pick<RunningOrder, 'orderDate' | 'uuid' | 'isAwaited' | 'pages' | 'takesCredits'>>('ORDER_GOES_ON');

/** Whoever waited for its end, or asked for it, tells the customer. */
export const orderEnded = createAction<Pick<EndedOrder, 'orderDate' | 'isLost'> & { readonly isCompleted?: boolean }>(
  'ORDER_ENDED',
);

/** Nobody waited for its end any more, so nobody has told it yet. */
export const orderEndedLate = createAction<EndedOrder>('ORDER_ENDED_LATE');

export const isOrderEnd = isAnyOf(orderEnded, orderEndedLate);

/** Asks how the orders stand for which no worker waits any more. */
export const checkLeftOrders = createAction('CHECK_LEFT_ORDERS');

/** An order has ended that no worker waited for: what is on screen may show the customer's data from before it. */
export const refreshAfterOrder = createAction('REFRESH_AFTER_ORDER');

/** All that the platform lists as under way. */
export const runningOrdersRead = createAction<readonly RunningOrder[]>('RUNNING_ORDERS_READ');
