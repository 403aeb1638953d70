import { createAction } from '@reduxjs/toolkit';

import { hasOrderEnded, type OrderNews, type OrderRecord } from './record';

export type OrderUpdate = OrderNews & { readonly orderDate: number };

/** Passes on what the app has learnt about some orders. */
export const updateOrders = createAction<readonly OrderUpdate[]>('UPDATE_ORDERS');

export const updateOrder = (orderDate: number, news: OrderNews) => updateOrders([{ orderDate, ...news }]);

/**
 * Returns how the order ended, or undefined while it runs. A lost order counts as failed, though the platform may still
 * carry it out.
 */
export function endFromNews(news: OrderNews) {
  if (news.is === 'ended') return news.phase;
  if (news.is === 'refused' || news.is === 'lost' || news.is === 'unlisted') return 'failed';
  return news.is === 'listed' && hasOrderEnded(news.order) ? news.order.phase : undefined;
}

/** Dispatched when a notice tells the customer how these orders ended. */
export const endsAnnounced = createAction<readonly OrderRecord[]>('ENDS_ANNOUNCED');

/** Reads the data on the pages again. Dispatched when the platform's list shows a new end of an order. */
export const refreshAfterOrder = createAction('REFRESH_AFTER_ORDER');
