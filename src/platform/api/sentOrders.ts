// Finds out whether the platform has accepted an order. If the answer to the order is lost, the platform may have
// accepted it all the same, so the client looks for it in the platform's list before it reports a failure.

import { createListeners } from '@/device/listeners';

import type { OrderDraft, OrderSubmissionResult, ProductOrder } from '../records';
import { isRefused, OutcomeUnknown, responseCache, type RequestContext } from '../transport';
import { asList, type ApiRoots } from './ApiRoots';

/** In milliseconds. The platform may take a moment to list an order, so the client looks twice. */
const SECOND_LOOK_DELAY = 2000;

/**
 * Thrown when the client can't find out whether the platform accepted the order. Tell the customer neither that it is
 * done nor that it failed.
 */
export class OrderOutcomeUnknown extends OutcomeUnknown {
  constructor() {
    super('orderInProgress');
  }
}

/**
 * "lost": no answer came, and the platform doesn't list the order. The app reports it as failed, though the platform
 * may still accept it later. "unknown": no answer came, and the list couldn't be read either.
 */
type Outcome = { readonly is: 'accepted'; readonly uuid?: string } | { readonly is: 'refused' | 'lost' | 'unknown' };

export type ClientNews = (Outcome | { readonly is: 'sent' }) & { readonly order: OrderDraft };

/** Tells the app what happened to each order that the client sent, as the client can't reach the store. */
export const orderNews = createListeners<[ClientNews]>();

type Submission = Promise<OrderSubmissionResult | null>;

function outcomeIn(answer: OrderSubmissionResult | null): Outcome | undefined {
  if (!answer?.errorCodeList) return undefined;
  const { uuid, errorCodeList, status } = answer;
  return uuid && errorCodeList.length === 0 && status !== 'REFUSED' ? { is: 'accepted', uuid } : { is: 'refused' };
}

/**
 * Finds the order in the platform's list by its category and date, which the platform returns as they were sent. No two
 * orders of this app have the same date.
 */
async function findOrder(roots: ApiRoots, { category, orderDate }: OrderDraft, context?: RequestContext) {
  const url = `${roots.getRootPrivateUrl()}/productOrder`;
  const orders = await asList<ProductOrder>(roots.fetch(url, { method: 'GET', context, noCache: true }));
  return orders.find(order => order.category === category && order.orderDate === orderDate);
}

/** Looks for the order twice. Returns undefined if it isn't listed, and null if the list can't be read. */
async function findOrderPatiently(roots: ApiRoots, order: OrderDraft, context?: RequestContext) {
  const listed = await findOrder(roots, order, context).catch(() => undefined);
  if (listed) return listed;
  await new Promise(resolve => setTimeout(resolve, SECOND_LOOK_DELAY));
  return findOrder(roots, order, context).catch(() => null);
}

/**
 * Returns the platform's answer to the order, and tells the app about it. If the answer was lost but the platform lists
 * the order, returns one that says "accepted".
 */
export async function findAnswer(roots: ApiRoots, order: OrderDraft, submission: Submission, context?: RequestContext) {
  const tell = (outcome: Outcome) => orderNews.tellAll({ order, ...outcome });
  orderNews.tellAll({ order, is: 'sent' });
  const known = await submission.then(outcomeIn, error =>
    isRefused(error) ? ({ is: 'refused' } as const) : undefined,
  );
  if (known) {
    tell(known);
    return submission;
  }

  // After a timeout, a server on the way may still pass the order on to the platform, long after the second look.
  responseCache.expectChange();
  const listed = await findOrderPatiently(roots, order, context);
  if (listed) tell({ is: 'accepted', uuid: listed.uuid });
  else tell({ is: listed === null ? 'unknown' : 'lost' });
  if (listed === null) throw new OrderOutcomeUnknown();
  return listed ? { uuid: listed.uuid, status: 'VALIDATED', errorCodeList: [], productOrder: listed } : submission;
}
