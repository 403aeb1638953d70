import { call, select, type SagaGenerator } from 'typed-redux-saga';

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

/** Until then, a payment of the gateway stays written down: what still runs may yet fail. */
export const isSettled = (end: CreditEnd) => end !== 'owed' && end !== 'running';

const ALREADY_CREDITED = ['DUPLICATED_DIRECT_BANKING', 'ALREADY_VALIDATED_ORDER'];
const UNVERIFIED = ['UNAUTHORIZED_ORDER', 'BAD_DIRECT_BANKING_SECURITY_KEY'];
const MAINTENANCE = ['CDB_MAINTENANCE', 'KSB_MAINTENANCE'];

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

function* follow(answer: NonNullable<OrderAnswer>, { amount, directBanking }: Credit) {
  const { errorCodeList = [], status, uuid } = answer;
  const holds = (codes: readonly string[]) => codes.some(code => errorCodeList.includes(code));
  if (holds(ALREADY_CREDITED)) return 'completed';
  if (holds(UNVERIFIED)) return 'unverified';
  if (directBanking && holds(MAINTENANCE)) return 'owed';
  if (status !== 'VALIDATED') return 'failed';

  trackAnalyticsEvent('credit_wallet_success', { amount: String(amount) });
  if (!uuid) return 'running';
  const { end } = yield* triggerProductOrderPolling(uuid);
  return end === 'unknown' ? 'running' : end;
}

function* endOf(credit: Credit, { data, isKnown }: Sent): SagaGenerator<CreditEnd> {
  if (data) return yield* follow(data, credit);
  if (credit.directBanking) return 'owed';
  return isKnown ? 'failed' : 'running';
}

/** Orders the credit and waits for its end. */
export function* orderCredit(credit: Credit, errorMap: ErrorMapForOrderState) {
  let sent = yield* sendCredit(credit);
  let end = yield* endOf(credit, sent);
  // The gateway has the money, so one failure isn't the end. An earlier order for it may also have run beside this one.
  if (end === 'failed' && credit.directBanking) {
    sent = yield* sendCredit(credit);
    end = yield* endOf(credit, sent);
  }
  if (end === 'running') yield* storeEnd('unknown', errorMap);
  if (end === 'failed') yield* storeEnd('failed', errorMap);
  if (end !== 'completed' && end !== 'unverified') {
    trackAnalyticsEvent('credit_wallet_failed', { amount: String(credit.amount) });
  }
  return { end, data: sent.data };
}
