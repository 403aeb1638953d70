import { createAction } from '@reduxjs/toolkit';

import { hasOrderEnded, type OrderNews, type OrderRecord } from './record';

export type NewsOfOrder = OrderNews & { readonly orderDate: number };

export const ordersHeard = createAction<readonly NewsOfOrder[]>('ORDERS_HEARD');

export const orderHeard = (orderDate: number, news: OrderNews) => ordersHeard([{ orderDate, ...news }]);

/** How the news says that its order has ended, if it does. One that was lost may still be carried out. */
export function endIn(news: OrderNews) {
  if (news.is === 'ended') return news.phase;
  if (news.is === 'refused' || news.is === 'lost' || news.is === 'unlisted') return 'failed';
  return news.is === 'listed' && hasOrderEnded(news.order) ? news.order.phase : undefined;
}

/** The customer is told how these have ended, for which no worker waited. */
export const endsTold = createAction<readonly OrderRecord[]>('ENDS_TOLD');

/** An order has ended that no worker waited for: what is on screen may show the customer's data from before it. */
export const refreshAfterOrder = createAction('REFRESH_AFTER_ORDER');
