import { createReducer, type UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { resetCustomerData } from '@/services/store';

import { endFromNews, endsAnnounced, updateOrders, type OrderUpdate } from './actions';
import { recordAfter, REPETITION_PERIOD, type OrderRecord } from './record';
import { isSameSubject } from './subject';

type Orders = readonly OrderRecord[];

/** The number of this device's orders that are kept. */
const MOST_ORDERS = 20;

function withNewOrder(orders: Orders, order: OrderRecord) {
  const own = orders.filter(({ owner }) => owner);
  const oldest = order.owner && own.length >= MOST_ORDERS ? own[0] : undefined;
  return [...orders.filter(each => each !== oldest), order];
}

/** Whether `later` may be the same order sent again, because the customer hadn't learnt how the first one ended. */
export const isRepeatedBy = (order: OrderRecord, later: OrderRecord) =>
  order.owner === later.owner &&
  order.orderDate < later.orderDate &&
  order.orderDate > later.orderDate - REPETITION_PERIOD &&
  isSameSubject(order, later);

function ordersAfter(orders: Orders, news: OrderUpdate): Orders {
  const known = orders.find(({ orderDate }) => orderDate === news.orderDate);
  const order = recordAfter(known, news);
  if (order === known) return orders;
  if (!known) return order ? withNewOrder(orders, order) : orders;
  const isSuccess = endFromNews(news) === 'completed';
  return orders.flatMap(each => {
    if (each === known) return order ?? [];
    return isSuccess && isRepeatedBy(each, known) ? (recordAfter(each, { is: 'outdone' }) ?? []) : each;
  });
}

/**
 * Returns the orders as they are after a restart or a sign-out. No worker waits for them any more, and those of other
 * devices are read from the platform again.
 */
const withoutWorkers = (orders: Orders) =>
  orders.filter(({ owner }) => owner).map(order => ({ ...order, isAwaited: false }));

/** An order as an earlier version of the app stored it. */
interface EarlierOrder extends Omit<OrderRecord, 'phase'> {
  /** These three are no longer needed: the balances and the customer's lines say the same. */
  readonly esim?: string;
  readonly credits?: number;
  readonly spare?: number;
}

function fromEarlierVersion({ esim, credits, spare, ...order }: EarlierOrder): OrderRecord {
  const { told, uuid } = order;
  const phase = told === 'completed' || told === 'failed' ? told : uuid ? 'running' : 'sent';
  return { ...order, phase, wasLost: Boolean(told) };
}

function restored({ payload }: UnknownAction): Orders {
  const { orders, untoldOrders = [] } = Object(payload);
  return withoutWorkers(orders ?? untoldOrders.map(fromEarlierVersion));
}

/** Stored on the device for each customer who has signed in there: the app may be closed before an order ends. */
export const ordersReducer = createReducer<Orders>([], builder =>
  builder
    .addCase(updateOrders, (orders, { payload }) => payload.reduce(ordersAfter, orders))
    .addCase(endsAnnounced, (orders, { payload }) =>
      payload.reduce<Orders>(
        (all, { orderDate }) => ordersAfter(all, { orderDate, is: 'told', byNotice: true }),
        orders,
      ),
    )
    // After a sign-out, keep only what it takes to recognise the orders. The platform's list names their products.
    .addCase(resetCustomerData, orders => withoutWorkers(orders).map(({ names, ...order }) => order))
    .addCase(REHYDRATE, (_, action) => restored(action)),
);
