// One record for each payment at the gateway, from before its page opens until a purchase takes it from the credits.
// It is kept on the phone, so closing the app loses no money.

import { createQueue, orElse } from '@/device/outcomes';
import { secureStore } from '@/device/phone/secureStore';
import { daysToMillis, parseJson, type DirectBankingParams } from '@/platform';

import type { PaymentDuring } from '../selectPayment/types';

/** Whoever needs to know how a payment stands asks this, and works nothing out. */
export type BankPaymentState =
  /** The gateway has given no result yet. */
  | 'atBank'
  /** Paid or pending there, and the platform hasn't accepted it. */
  | 'owed'
  /** Accepted, and not seen to end. */
  | 'running'
  | 'credited'
  /** The bank has yet to decide, and the platform takes no notice of that. */
  | 'undecided'
  /** The platform doesn't believe the gateway's result. */
  | 'unverified'
  /** The platform will never take it. */
  | 'refused';

export interface BankPayment {
  /** The gateway's. */
  readonly orderId: string;
  /** Cents. */
  readonly amount: number;
  /** What it pays for. */
  readonly during: PaymentDuring;
  readonly state: BankPaymentState;
  /** When it was noted first. */
  readonly since?: number;
  /** The gateway's signed result. */
  readonly directBanking?: DirectBankingParams;
  /** Of the order that credits it. */
  readonly uuid?: string;
  /** It was turned down, and the customer has yet to read that. */
  readonly isNews?: boolean;
}

/** The gateway's word for a payment that the bank has yet to confirm. */
export const PENDING = '22';

export const isPendingAtBank = ({ directBanking }: { readonly directBanking?: DirectBankingParams | null }) =>
  directBanking?.statusCode === PENDING;

type HasState = Pick<BankPayment, 'state'>;

/** The money may still come: who buys meanwhile may pay twice. */
export const isUnconfirmed = ({ state }: HasState) => state === 'owed' || state === 'running' || state === 'undecided';

export const isInCredits = ({ state }: HasState) => state === 'credited';

/** It hasn't arrived, and only the operator can help. */
export const isTurnedDown = ({ state }: HasState) => state === 'refused' || state === 'unverified';

/** In milliseconds. What the platform hasn't believed by then, it never will. */
const LONGEST_DOUBT = daysToMillis(7);

/** Whether nobody needs the record any more: without a result nothing was paid. */
export const isForgotten = ({ state, since = Date.now() }: BankPayment) =>
  state === 'atBank' || ((state === 'undecided' || state === 'unverified') && since < Date.now() - LONGEST_DOUBT);

/** By `ownerIdSelector`. Whoever isn't known can't find a payment later, and has none. */
type Payer = string | undefined;

/** Each customer's own: nobody else's session may send them. */
const keyOf = (payer: string) => `@vlmr/payments/${payer}`;

/** Earlier versions kept only the amount and the result of what was owed. */
type Stored = Partial<BankPayment> & Pick<BankPayment, 'amount'>;

const restored = (payment: Stored): BankPayment => ({
  orderId: String(payment.directBanking?.orderId),
  during: 'creditWallet',
  state: 'owed',
  ...payment,
});

async function read(payer: string) {
  const stored = parseJson(await secureStore.get(keyOf(payer)));
  return Array.isArray(stored) ? (stored as readonly Stored[]).map(restored) : [];
}

async function write(payer: string, payments: readonly BankPayment[]) {
  try {
    if (payments.length > 0) await secureStore.set(keyOf(payer), JSON.stringify(payments));
    else await secureStore.remove(keyOf(payer));
  } catch (error) {
    // The payment itself needs no store.
    console.info('The list of payments could not be changed', error);
  }
}

type Change = (payments: readonly BankPayment[]) => readonly BankPayment[];

/** By payer, what a store that couldn't be read has yet to take: it isn't written over, and no payment is lost. */
const waiting = new Map<string, readonly Change[]>();

async function known(payer: string) {
  const stored: readonly BankPayment[] | null = await orElse(null, () => read(payer));
  const changes = waiting.get(payer) ?? [];
  const payments = changes.reduce((all, changed) => changed(all), stored ?? []);
  return { payments, changes, isRead: stored !== null };
}

/** Of two changes at the same time, one would be lost. */
const queue = createQueue();

const change = (payer: Payer, changed: Change) =>
  queue.add(async () => {
    if (!payer) return;
    const { payments, changes, isRead } = await known(payer);
    waiting.set(payer, isRead ? [] : [...changes, changed]);
    if (isRead) await write(payer, changed(payments));
  });

export const bankPaymentsOf = (payer: string) => queue.add(async () => (await known(payer)).payments);

/** Begins the record, or brings it up to date. */
export const noteBankPayment = (payer: Payer, payment: BankPayment) =>
  change(payer, payments => {
    const known = payments.find(({ orderId }) => orderId === payment.orderId);
    const isNews = isTurnedDown(payment) && (known && isTurnedDown(known) ? known.isNews : true);
    return [...payments.filter(other => other !== known), { since: Date.now(), ...known, ...payment, isNews }];
  });

/** The customer has read that these were turned down. Where the bank itself has said no, nothing is left to look after. */
export const noteTurnedDownTold = (payer: Payer, isTold: (payment: BankPayment) => boolean) =>
  change(payer, payments =>
    payments.flatMap(payment => {
      if (!payment.isNews || !isTold(payment)) return payment;
      return isPendingAtBank(payment) ? [] : { ...payment, isNews: false };
    }),
  );

export const endBankPayments = (payer: Payer, hasEnded: (payment: BankPayment) => boolean) =>
  change(payer, payments => payments.filter(payment => !hasEnded(payment)));
