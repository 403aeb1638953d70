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

/** A credit from a card or PayPal account is never "owed": what the platform hasn't taken, nobody has paid. */
export type CreditEnd = Exclude<BankPaymentState, 'atBank'>;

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

interface CreditOptions {
  /** No purchase follows, so the credit has an entry of its own in the activity. */
  readonly isAlone?: boolean;
}

/** Never throws. */
function* send({ amount, during, directBanking }: Credit, { isAlone = !isPurchase(during) }: CreditOptions) {
  const request: WalletCreditRequest = {
    customerOuid: yield* select(ordererOuidSelector),
    billingAccountOuid: '0',
    amount,
    directBanking,
    sendNotification: isAlone,
  };
  const sent = yield* call(submit, request);
  // The platform credits a payment of the gateway only once, however often it is told. A card would be charged again.
  return directBanking && !sent.data && sent.isKnown ? yield* call(submit, request) : sent;
}

/** Brings the record of a payment at the gateway up to date. Other credits have none. */
function* note({ amount, during, directBanking }: Credit, state: CreditEnd, uuid?: string) {
  if (!directBanking) return;
  const payment = { orderId: String(directBanking.orderId), amount, during, state, directBanking, uuid };
  yield* call(noteBankPayment, yield* select(ownerIdSelector), payment);
}

const isValidated = ({ data }: Sent) => data?.status === 'VALIDATED';

function* endOf(credit: Credit, sent: Sent, isRepeated = false): SagaGenerator<CreditEnd> {
  const { data, isKnown } = sent;
  if (!data && credit.directBanking) return 'owed';
  if (!data) return isKnown ? 'refused' : 'running';

  const { errorCodeList = [], uuid } = data;
  const holds = (codes: readonly string[]) => codes.some(code => errorCodeList.includes(code));
  if (holds(ALREADY_CREDITED)) return 'credited';
  if (credit.directBanking && holds(MAINTENANCE)) return 'owed';
  if (holds(UNVERIFIED) || !isValidated(sent)) {
    // While the bank decides, no refusal is final.
    if (isPendingAtBank(credit)) return 'undecided';
    return holds(UNVERIFIED) ? 'unverified' : 'refused';
  }
  if (isPendingAtBank(credit)) {
    // The bank takes its time. The read of all orders tells its end.
    if (uuid) yield* endOrderWait(uuid);
    return 'running';
  }

  if (!isRepeated) trackAnalyticsEvent('credit_wallet_success', { amount: String(credit.amount) });
  if (!uuid) return 'running';
  // Should the app be closed meanwhile, the next start asks for its end, and doesn't order it once more.
  yield* note(credit, 'running', uuid);
  const end = yield* triggerProductOrderPolling(uuid);
  return ({ completed: 'credited', failed: 'refused', unknown: 'running' } as const)[end];
}

/** Orders the credit and waits for its end. */
export function* orderCredit(credit: Credit, options: CreditOptions = {}) {
  let sent = yield* send(credit, options);
  let end = yield* endOf(credit, sent);
  // The gateway has the money, so one failure isn't the end. An earlier order for it may also have run beside this one.
  if (end === 'refused' && credit.directBanking) {
    const isRepeated = isValidated(sent);
    sent = yield* send(credit, options);
    end = yield* endOf(credit, sent, isRepeated);
  }
  yield* note(credit, end, sent.data?.uuid ?? undefined);
  if (!isPendingAtBank(credit) && end !== 'credited' && end !== 'unverified') {
    trackAnalyticsEvent('credit_wallet_failed', { amount: String(credit.amount) });
  }
  return { end, data: sent.data };
}
