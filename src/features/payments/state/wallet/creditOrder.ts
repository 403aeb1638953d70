import { call, select, type SagaGenerator } from 'typed-redux-saga';

import { ownerIdSelector } from '@/features/account/state';
import { endOrderWait, triggerProductOrderPolling } from '@/features/dashboard/state';
import { OrderOutcomeUnknown, velmora, type OrderAnswer, type WalletCreditRequest } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { statusOf } from '@/services/errors';

import { isPendingAtBank, noteBankPayment, type BankPaymentState } from '../gateway/bankPayments';
import { ordererOuidSelector } from '../payment/orderParts';
import { isPurchase } from '../selectPayment/types';
import type { Credit } from './actions';

/** What became of a credit. One by card is never "owed": the platform charges the card only as it takes the order. */
export type CreditEnd = Exclude<BankPaymentState, 'atBank'>;

const ALREADY_CREDITED = ['DUPLICATED_DIRECT_BANKING', 'ALREADY_VALIDATED_ORDER'];
const UNVERIFIED = ['UNAUTHORIZED_ORDER', 'BAD_DIRECT_BANKING_SECURITY_KEY'];
const MAINTENANCE = ['CDB_MAINTENANCE', 'KSB_MAINTENANCE'];

const REFUSALS: readonly unknown[] = [400, 404, 409];

interface Sent {
  /** Null if the platform hasn't answered. */
  data: OrderAnswer;
  /** False if the platform may have taken the order although no answer came. */
  isOutcomeKnown: boolean;
}

async function submit(request: WalletCreditRequest): Promise<Sent> {
  try {
    const answer = await velmora.creditWallet(request);
    return { data: answer?.errorCodeList ? answer : null, isOutcomeKnown: true };
  } catch (error) {
    // These errors are the platform's answer: it has refused the order.
    if (REFUSALS.includes(statusOf(error))) {
      return { data: { status: 'REFUSED', errorCodeList: [] }, isOutcomeKnown: true };
    }
    return { data: null, isOutcomeKnown: !(error instanceof OrderOutcomeUnknown) };
  }
}

interface CreditOptions {
  /** No purchase follows, so the platform lists the credit in the customer's activity. */
  readonly isAlone?: boolean;
}

/** Sends the order for the credit. Never throws. */
function* send({ amount, during, directBanking }: Credit, { isAlone = !isPurchase(during) }: CreditOptions) {
  const request: WalletCreditRequest = {
    customerOuid: yield* select(ordererOuidSelector),
    billingAccountOuid: '0',
    amount,
    directBanking,
    sendNotification: isAlone,
  };
  const sent = yield* call(submit, request);
  // It is safe to repeat a bank payment: the platform credits it only once. A card would be charged again.
  return directBanking && !sent.data && sent.isOutcomeKnown ? yield* call(submit, request) : sent;
}

/** Updates the record of a payment at the gateway. Other credits have none. */
function* updateRecord({ amount, during, directBanking }: Credit, state: CreditEnd, uuid?: string) {
  if (!directBanking) return;
  const payment = { orderId: String(directBanking.orderId), amount, during, state, directBanking, uuid };
  yield* call(noteBankPayment, yield* select(ownerIdSelector), payment);
}

const isValidated = ({ data }: Sent) => data?.status === 'VALIDATED';

/** Reads the answer and waits for the order's end. `isRepeated` keeps analytics from counting a success twice. */
function* waitForEnd(credit: Credit, sent: Sent, isRepeated = false): SagaGenerator<CreditEnd> {
  const { data, isOutcomeKnown } = sent;
  if (!data && credit.directBanking) return 'owed';
  if (!data) return isOutcomeKnown ? 'refused' : 'running';

  const { errorCodeList = [], uuid } = data;
  const holds = (codes: readonly string[]) => codes.some(code => errorCodeList.includes(code));
  if (holds(ALREADY_CREDITED)) return 'credited';
  if (credit.directBanking && holds(MAINTENANCE)) return 'owed';
  if (holds(UNVERIFIED) || !isValidated(sent)) {
    // The platform may still accept the credit once the bank has confirmed the payment.
    if (isPendingAtBank(credit)) return 'undecided';
    return holds(UNVERIFIED) ? 'unverified' : 'refused';
  }
  if (isPendingAtBank(credit)) {
    // The bank may take long, so don't wait. The app learns the end from the platform's list of orders.
    if (uuid) yield* endOrderWait(uuid);
    return 'running';
  }

  if (!isRepeated) trackAnalyticsEvent('credit_wallet_success', { amount: String(credit.amount) });
  if (!uuid) return 'running';
  // If the customer closes the app now, the next start asks for this order's end instead of ordering the credit again.
  yield* updateRecord(credit, 'running', uuid);
  const end = yield* triggerProductOrderPolling(uuid);
  return ({ completed: 'credited', failed: 'refused', unknown: 'running' } as const)[end];
}

/** Orders the credit and waits for its end. */
export function* orderCredit(credit: Credit, options: CreditOptions = {}) {
  let sent = yield* send(credit, options);
  let end = yield* waitForEnd(credit, sent);
  // The customer has paid at the gateway, so try once more. The order may also have failed because an earlier one for
  // the same payment was still running. If that one has succeeded, the platform says so now.
  if (end === 'refused' && credit.directBanking) {
    const isRepeated = isValidated(sent);
    sent = yield* send(credit, options);
    end = yield* waitForEnd(credit, sent, isRepeated);
  }
  yield* updateRecord(credit, end, sent.data?.uuid ?? undefined);
  if (!isPendingAtBank(credit) && end !== 'credited' && end !== 'unverified') {
    trackAnalyticsEvent('credit_wallet_failed', { amount: String(credit.amount) });
  }
  return { end, data: sent.data };
}
