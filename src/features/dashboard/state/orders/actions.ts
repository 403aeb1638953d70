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

/** A notice tells the customer how these orders ended, for which no worker waited. */
export const endsAnnounced = createAction<readonly OrderRecord[]>('ENDS_ANNOUNCED');

/** Reads again what the pages show. Sent when an order has ended for which no worker waited. */
export const refreshAfterOrder = createAction('REFRESH_AFTER_ORDER');
