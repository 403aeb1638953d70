import { createAction } from '@reduxjs/toolkit';

import { hasOrderEnded, type OrderNews, type OrderRecord } from './record';

export type OrderUpdate = OrderNews & { readonly orderDate: number };

export const updateOrders = createAction<readonly OrderUpdate[]>('UPDATE_ORDERS');

export const updateOrder = (orderDate: number, news: OrderNews) => updateOrders([{ orderDate, ...news }]);

/** How the news says that its order has ended, if it does. One that was lost may still be carried out. */
export function endFromNews(news: OrderNews) {
  if (news.is === 'ended') return news.phase;
  if (news.is === 'refused' || news.is === 'lost' || news.is === 'unlisted') return 'failed';
  return news.is === 'listed' && hasOrderEnded(news.order) ? news.order.phase : undefined;
}

/** The customer is told how these have ended, for which no worker waited. */
export const endsAnnounced = createAction<readonly OrderRecord[]>('ENDS_ANNOUNCED');

/** An order has ended that no worker waited for: what is on screen may show the customer's data from before it. */
export const refreshAfterOrder = createAction('REFRESH_AFTER_ORDER');
