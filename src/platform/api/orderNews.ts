import { createListeners } from '@/device/listeners';

import type { OrderDraft, OrderSubmissionResult } from '../records';
import { isRefused } from '../transport';
import { OrderOutcomeUnknown } from './lostOrders';

type Submission = Promise<OrderSubmissionResult | null>;

interface OrderState {
  /**
   * "lost" when no answer came, and the platform doesn't list the order: it is told as failed, but may still be taken.
   * "unknown" when the list couldn't be read either.
   */
  readonly state: 'sent' | 'accepted' | 'refused' | 'lost' | 'unknown';
  readonly uuid?: string;
}

export type OrderNews = OrderState & { readonly order: OrderDraft };

/** How the client, which doesn't know the store, tells the app what becomes of the orders that it sends. */
export const orderNews = createListeners<[OrderNews]>();

function stateAfter(answer: OrderSubmissionResult | null): OrderState {
  if (!answer?.errorCodeList) return { state: 'lost' };
  const isAccepted = answer.uuid && answer.errorCodeList.length === 0 && answer.status !== 'REFUSED';
  return isAccepted ? { state: 'accepted', uuid: answer.uuid } : { state: 'refused' };
}

function stateAfterFailure(error: unknown): OrderState {
  if (error instanceof OrderOutcomeUnknown) return { state: 'unknown' };
  return { state: isRefused(error) ? 'refused' : 'lost' };
}

/** Tells of an order from the moment at which it leaves: its answer may come late, or never. */
export async function withNews(order: OrderDraft, submission: Submission) {
  orderNews.tellAll({ order, state: 'sent' });
  orderNews.tellAll({ order, ...(await submission.then(stateAfter, stateAfterFailure)) });
  return submission;
}
