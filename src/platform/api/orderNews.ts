import { createListeners } from '@/device/listeners';

import type { OrderDraft, OrderSubmissionResult } from '../records';
import { OrderOutcomeUnknown } from './lostOrders';

export type OrderNews = Readonly<{
  order: OrderDraft;
  /** "unknown" when nobody can say whether the platform has taken it. */
  state: 'sent' | 'accepted' | 'refused' | 'unknown';
  uuid?: string;
}>;

/** How the client, which doesn't know the store, tells the app what becomes of the orders that it sends. */
export const orderNews = createListeners<[OrderNews]>();

/** Tells of an order from the moment at which it leaves: its answer may come late, or never. */
export async function withNews(order: OrderDraft, submission: Promise<OrderSubmissionResult | null>) {
  orderNews.tellAll({ order, state: 'sent' });
  try {
    const answer = await submission;
    const isAccepted = answer?.uuid && answer.errorCodeList?.length === 0 && answer.status !== 'REFUSED';
    orderNews.tellAll(isAccepted ? { order, state: 'accepted', uuid: answer.uuid } : { order, state: 'refused' });
    return answer;
  } catch (error) {
    orderNews.tellAll({ order, state: error instanceof OrderOutcomeUnknown ? 'unknown' : 'refused' });
    throw error;
  }
}
