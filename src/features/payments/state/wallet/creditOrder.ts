import { call, select } from 'typed-redux-saga';

import { storeEnd, triggerProductOrderPolling, type ErrorMapForOrderState } from '@/features/lines/state';
import { OrderOutcomeUnknown, velmora, type OrderAnswer, type WalletCreditRequest } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { statusOf } from '@/services/errors';

import { ordererOuidSelector, payerIdSelector } from '../orderParts';
import { isPurchase } from '../selectPayment/types';
import type { Credit } from './actions';
import { forgetPayment, keepPayment } from './keptPayments';

export type CreditEnd =
  /** The money is in the wallet, by this order or by an earlier one for the same payment. */
  | 'completed'
  /** The platform doesn't believe the gateway's result. */
  | 'unverified'
  | 'failed'
  /** Accepted, or perhaps accepted, and not seen to end. */
  | 'running'
  /** The gateway has the money, and the platform may not know. The payment stays written down. */
  | 'owed';

const ALREADY_CREDITED = ['DUPLICATED_DIRECT_BANKING', 'ALREADY_VALIDATED_ORDER'];
const UNVERIFIED = ['UNAUTHORIZED_ORDER', 'BAD_DIRECT_BANKING_SECURITY_KEY'];

const REFUSALS: readonly unknown[] = [400, 404, 409];

interface Sent {
  /** Null when the platform hasn't answered. */
  data: OrderAnswer;
  /** Whether an order without an answer is known not to be taken. */
  isKnown: boolean;
}

async function submit(request: WalletCreditRequest): Promise<Sent> {
  try {
    const answer = await velmora.creditWallet(request);
    return { data: answer?.errorCodeList ? answer : null, isKnown: true };
  } catch (error) {
    // Told again, it would be refused again.
    if (REFUSALS.includes(statusOf(error))) return { data: { status: 'REFUSED', errorCodeList: [] }, isKnown: true };
    return { data: null, isKnown: !(error instanceof OrderOutcomeUnknown) };
  }
}

/** Never throws. */
export function* sendCredit({ amount, during, directBanking }: Credit) {
  const request: WalletCreditRequest = {
    customerOuid: yield* select(ordererOuidSelector),
    billingAccountOuid: '0',
    amount,
    directBanking,
    sendNotification: !isPurchase(during),
  };
  const externalId = yield* select(payerIdSelector);
  if (externalId && directBanking) yield* call(keepPayment, externalId, { amount, directBanking });

  const sent = yield* call(submit, request);
  // The platform credits a payment of the gateway only once, however often it is told. A card would be charged again.
  return directBanking && !sent.data && sent.isKnown ? yield* call(submit, request) : sent;
}

/** Once the credit has ended, and its purchase is about to be ordered, there is nothing left to remember. */
export function* forgetCredit({ amount, directBanking }: Credit) {
  const externalId = yield* select(payerIdSelector);
  if (externalId && directBanking) yield* call(forgetPayment, externalId, { amount, directBanking });
}

function* follow(answer: NonNullable<OrderAnswer>, amount: number) {
  const { errorCodeList = [], status, uuid } = answer;
  if (ALREADY_CREDITED.some(code => errorCodeList.includes(code))) return 'completed';
  if (UNVERIFIED.some(code => errorCodeList.includes(code))) return 'unverified';
  if (status !== 'VALIDATED') return 'failed';

  trackAnalyticsEvent('credit_wallet_success', { amount: String(amount) });
  if (!uuid) return 'running';
  const { end } = yield* triggerProductOrderPolling(uuid);
  return end === 'unknown' ? 'running' : end;
}

function* endOf(credit: Credit, { data, isKnown }: Sent) {
  if (data) return yield* follow(data, credit.amount);
  if (credit.directBanking) return 'owed';
  return isKnown ? 'failed' : 'running';
}

/** Orders the credit and waits for its end. */
export function* orderCredit(credit: Credit, errorMap: ErrorMapForOrderState) {
  const sent = yield* sendCredit(credit);
  const end: CreditEnd = yield* endOf(credit, sent);
  if (end === 'running') yield* storeEnd('unknown', errorMap);
  if (end === 'failed') yield* storeEnd('failed', errorMap);
  if (end !== 'completed' && end !== 'unverified') {
    trackAnalyticsEvent('credit_wallet_failed', { amount: String(credit.amount) });
  }
  return { end, data: sent.data };
}
