import { createListeners } from '@/device/listeners';

import type { OrderDraft, OrderSubmissionResult } from '../records';
import { isRefused } from '../transport';
import { OrderOutcomeUnknown } from './lostOrders';

type Submission = Promise<OrderSubmissionResult | null>;

/**
 * "lost" when no answer came, and the platform doesn't list the order: it is told as failed, but may still be taken.
 * "unknown" when the list couldn't be read either.
 */
type Answer = { readonly is: 'accepted'; readonly uuid: string } | { readonly is: 'refused' | 'lost' | 'unknown' };

export type ClientNews = (Answer | { readonly is: 'sent' }) & { readonly order: OrderDraft };

/** How the client, which doesn't know the store, tells the app what becomes of the orders that it sends. */
export const orderNews = createListeners<[ClientNews]>();

function stateAfter(answer: OrderSubmissionResult | null): Answer {
  if (!answer?.errorCodeList) return { is: 'lost' };
  const { uuid, errorCodeList, status } = answer;
  return uuid && errorCodeList.length === 0 && status !== 'REFUSED' ? { is: 'accepted', uuid } : { is: 'refused' };
}

function stateAfterFailure(error: unknown): Answer {
  if (error instanceof OrderOutcomeUnknown) return { is: 'unknown' };
  return { is: isRefused(error) ? 'refused' : 'lost' };
}

/** Tells of an order from the moment at which it leaves: its answer may come late, or never. */
export async function withNews(order: OrderDraft, submission: Submission) {
  orderNews.tellAll({ order, is: 'sent' });
  orderNews.tellAll({ order, ...(await submission.then(stateAfter, stateAfterFailure)) });
  return submission;
}
