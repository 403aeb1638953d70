// What becomes of an order that is sent. One whose answer is lost on its way back may have been taken: it is looked up
// before it is told as failed.

import { createListeners } from '@/device/listeners';

import type { OrderDraft, OrderSubmissionResult, ProductOrder } from '../records';
import { isRefused, OutcomeUnknown, responseCache, type RequestContext } from '../transport';
import { asList, type ApiRoots } from './ApiRoots';

/** What arrived just before its answer was lost may not be listed at once. */
const SECOND_LOOK_DELAY = 2000;

/** Nobody can say whether the platform has taken the order: it must be told as neither done nor failed. */
export class OrderOutcomeUnknown extends OutcomeUnknown {
  constructor() {
    super('orderInProgress');
  }
}

/**
 * "lost" when no answer came, and the platform doesn't list the order: it is told as failed, but may still be taken.
 * "unknown" when the list couldn't be read either.
 */
type Outcome = { readonly is: 'accepted'; readonly uuid?: string } | { readonly is: 'refused' | 'lost' | 'unknown' };

export type ClientNews = (Outcome | { readonly is: 'sent' }) & { readonly order: OrderDraft };

/** How the client, which doesn't know the store, tells the app what becomes of the orders that it sends. */
export const orderNews = createListeners<[ClientNews]>();

type Submission = Promise<OrderSubmissionResult | null>;

function outcomeIn(answer: OrderSubmissionResult | null): Outcome | undefined {
  if (!answer?.errorCodeList) return undefined;
  const { uuid, errorCodeList, status } = answer;
  return uuid && errorCodeList.length === 0 && status !== 'REFUSED' ? { is: 'accepted', uuid } : { is: 'refused' };
}

/** The platform lists orders as they were sent, and no two of this app have the same millisecond. */
async function findOrder(roots: ApiRoots, { category, orderDate }: OrderDraft, context?: RequestContext) {
  const url = `${roots.getRootPrivateUrl()}/productOrder`;
  const orders = await asList<ProductOrder>(roots.fetch(url, { method: 'GET', context, noCache: true }));
  return orders.find(order => order.category === category && order.orderDate === orderDate);
}

/** Null when the list can't be read. */
async function findOrderPatiently(roots: ApiRoots, order: OrderDraft, context?: RequestContext) {
  const listed = await findOrder(roots, order, context).catch(() => undefined);
  if (listed) return listed;
  await new Promise(resolve => setTimeout(resolve, SECOND_LOOK_DELAY));
  return findOrder(roots, order, context).catch(() => null);
}

/** The submission as it ended, or as accepted when only its answer was lost. */
export async function unlessLost(roots: ApiRoots, order: OrderDraft, submission: Submission, context?: RequestContext) {
  const tell = (outcome: Outcome) => orderNews.tellAll({ order, ...outcome });
  orderNews.tellAll({ order, is: 'sent' });
  const known = await submission.then(outcomeIn, error =>
    isRefused(error) ? ({ is: 'refused' } as const) : undefined,
  );
  if (known) {
    tell(known);
    return submission;
  }

  // A gateway that gives up may still pass it on, long after the last look.
  responseCache.expectChange();
  const listed = await findOrderPatiently(roots, order, context);
  if (listed) tell({ is: 'accepted', uuid: listed.uuid });
  else tell({ is: listed === null ? 'unknown' : 'lost' });
  if (listed === null) throw new OrderOutcomeUnknown();
  return listed ? { uuid: listed.uuid, status: 'VALIDATED', errorCodeList: [], productOrder: listed } : submission;
}
