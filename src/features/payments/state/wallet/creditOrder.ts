import { call, put, select } from 'typed-redux-saga';

import { triggerProductOrderPolling, type ErrorMapForOrderState } from '@/features/lines/state';
import { velmora, type OrderAnswer } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { setError } from '@/services/loadingStatus';

import { ordererOuidSelector } from '../orderParts';
import { isPurchase } from '../selectPayment/types';
import type { Credit } from './actions';

export type CreditEnd =
  /** The money is in the wallet, by this order or by an earlier one for the same payment. */
  | 'completed'
  /** The platform doesn't believe the gateway's result. */
  | 'unverified'
  | 'failed'
  /** Accepted, and not seen to end. */
  | 'running'
  /** The platform gave no readable answer: it may have taken the order or not. */
  | 'unanswered';

const ALREADY_CREDITED = ['DUPLICATED_DIRECT_BANKING', 'ALREADY_VALIDATED_ORDER'];
const UNVERIFIED = ['UNAUTHORIZED_ORDER', 'BAD_DIRECT_BANKING_SECURITY_KEY'];

/** Sends the order once, and never throws. Whoever sent it again might charge a card twice. */
export function* sendCredit({ amount, during, directBanking }: Credit) {
  const customerOuid = yield* select(ordererOuidSelector);
  const request = {
    customerOuid,
    billingAccountOuid: '0',
    amount,
    directBanking,
    sendNotification: !isPurchase(during),
  };
  try {
    return yield* call([velmora, 'creditWallet'], request);
  } catch {
    return null;
  }
}

function* follow(answer: OrderAnswer, amount: number, errorMap: ErrorMapForOrderState) {
  if (!answer?.errorCodeList) return 'unanswered';
  const { errorCodeList, status, uuid } = answer;
  if (ALREADY_CREDITED.some(code => errorCodeList.includes(code))) return 'completed';
  if (UNVERIFIED.some(code => errorCodeList.includes(code))) return 'unverified';
  if (status !== 'VALIDATED') return 'failed';

  trackAnalyticsEvent('credit_wallet_success', { amount: String(amount) });
  if (!uuid) {
    yield* put(setError(errorMap.key, errorMap.type.IN_PROGRESS ?? null));
    return 'running';
  }
  const { end } = yield* triggerProductOrderPolling(uuid, errorMap, true);
  return end === 'unknown' ? 'running' : end;
}

/** Orders the credit and waits for its end. */
export function* orderCredit(credit: Credit, errorMap: ErrorMapForOrderState) {
  const data = yield* sendCredit(credit);
  const end: CreditEnd = yield* follow(data, credit.amount, errorMap);
  if (end !== 'completed' && end !== 'unverified') {
    trackAnalyticsEvent('credit_wallet_failed', { amount: String(credit.amount) });
  }
  return { end, data };
}
