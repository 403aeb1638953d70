import { createReducer, type UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { resetCustomerData } from '@/services/store';

import { endFromNews, endsAnnounced, updateOrders, type OrderUpdate } from './actions';
import { LATEST_ARRIVAL, recordAfter, type OrderRecord } from './record';
import { isSameSubject } from './subject';

type Orders = readonly OrderRecord[];

/** Of those that this device has sent. */
const MOST_ORDERS = 20;

function withNew(orders: Orders, order: OrderRecord) {
  const own = orders.filter(({ owner }) => owner);
  const oldest = order.owner && own.length >= MOST_ORDERS ? own[0] : undefined;
  return [...orders.filter(each => each !== oldest), order];
}

/** Whether `later` was sent because nobody had heard of the end of `order`. */
export const isRepeatedBy = (order: OrderRecord, later: OrderRecord) =>
  order.owner === later.owner &&
  order.orderDate < later.orderDate &&
  order.orderDate > later.orderDate - LATEST_ARRIVAL &&
  isSameSubject(order, later);

function after(orders: Orders, news: OrderUpdate): Orders {
  const known = orders.find(({ orderDate }) => orderDate === news.orderDate);
  const order = recordAfter(known, news);
  if (order === known) return orders;
  if (!known) return order ? withNew(orders, order) : orders;
  const isSuccess = endFromNews(news) === 'completed';
  return orders.flatMap(each => {
    if (each === known) return order ?? [];
    return isSuccess && isRepeatedBy(each, known) ? (recordAfter(each, { is: 'outdone' }) ?? []) : each;
  });
}

/** No worker outlasts a restart or a sign-out, and what other devices have sent is read anew. */
const leftBy = (orders: Orders) => orders.filter(({ owner }) => owner).map(order => ({ ...order, isAwaited: false }));

/** An earlier version kept these alone: what it had told as failed for want of an answer, and later maybe as done. */
interface UntoldOrder extends Omit<OrderRecord, 'phase'> {
  /** What these say stands in the balances and in the customer's lines. */
  readonly esim?: string;
  readonly credits?: number;
  readonly spare?: number;
}

function fromEarlierVersion({ esim, credits, spare, ...order }: UntoldOrder): OrderRecord {
  const { told, uuid } = order;
  const phase = told === 'completed' || told === 'failed' ? told : uuid ? 'running' : 'sent';
  return { ...order, phase, wasLost: Boolean(told) };
}

function restored({ payload }: UnknownAction): Orders {
  const { orders, untoldOrders = [] } = Object(payload);
  return leftBy(orders ?? untoldOrders.map(fromEarlierVersion));
}

/** Kept on the device, whoever is signed in: the app may have been closed before an end was known. */
export const ordersReducer = createReducer<Orders>([], builder =>
  builder
    .addCase(updateOrders, (orders, { payload }) => payload.reduce(after, orders))
    .addCase(endsAnnounced, (orders, { payload }) =>
      payload.reduce<Orders>((all, { orderDate }) => after(all, { orderDate, is: 'told', byNotice: true }), orders),
    )
    // What it takes to recognise them. The platform's list names the products.
    .addCase(resetCustomerData, orders => leftBy(orders).map(({ names, ...order }) => order))
    .addCase(REHYDRATE, (_, action) => restored(action)),
);
