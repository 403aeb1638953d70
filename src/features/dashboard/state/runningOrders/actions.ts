import { createAction } from '@reduxjs/toolkit';

import type { RunningOrder } from './runningOrder';

export const orderSent = createAction<RunningOrder>('ORDER_SENT');

/** The platform has accepted the order, or nobody waits for its end any more. */
export const orderGoesOn = createAction<Pick<RunningOrder, 'orderDate' | 'uuid' | 'isAwaited'>>('ORDER_GOES_ON');

/** The customer knows of its end. */
export const orderEnded = createAction<Pick<RunningOrder, 'orderDate'>>('ORDER_ENDED');

/** All that the platform lists as under way. */
export const runningOrdersRead = createAction<readonly RunningOrder[]>('RUNNING_ORDERS_READ');
