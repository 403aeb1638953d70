// An order whose answer is lost on its way back may have been taken: it is looked up before it is told as failed.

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

type Submission = Promise<OrderSubmissionResult | null>;

/** Whether it is known what became of the order. */
const isAnswered = (submission: Submission) => submission.then(answer => Boolean(answer?.errorCodeList), isRefused);

/** The platform lists orders as they were sent, and no two of this app have the same millisecond. */
async function findOrder(roots: ApiRoots, { category, orderDate }: OrderDraft, context?: RequestContext) {
  const url = `${roots.getRootPrivateUrl()}/productOrder`;
  const orders = await asList<ProductOrder>(roots.fetch(url, { method: 'GET', context, noCache: true }));
  return orders.find(order => order.category === category && order.orderDate === orderDate);
}

async function findOrderPatiently(roots: ApiRoots, order: OrderDraft, context?: RequestContext) {
  const listed = await findOrder(roots, order, context).catch(() => undefined);
  if (listed) return listed;
  await new Promise(resolve => setTimeout(resolve, SECOND_LOOK_DELAY));
  return findOrder(roots, order, context).catch(() => {
    throw new OrderOutcomeUnknown();
  });
}

/** The submission as it ended, or as accepted when only its answer was lost. */
export async function unlessLost(roots: ApiRoots, order: OrderDraft, submission: Submission, context?: RequestContext) {
  if (await isAnswered(submission)) return submission;
  // A gateway that gives up may still pass it on, long after the last look.
  responseCache.expectChange();
  const listed = await findOrderPatiently(roots, order, context);
  return listed ? { uuid: listed.uuid, status: 'VALIDATED', errorCodeList: [], productOrder: listed } : submission;
}
