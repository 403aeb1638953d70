// Each payment at the gateway has a record, from before the gateway opens until a purchase has spent the money. The
// records are kept on the phone, so that no payment is lost when the customer closes the app.

import { createQueue, orElse } from '@/device/outcomes';
import { secureStore } from '@/device/phone/secureStore';
import { daysToMillis, parseJson, type DirectBankingParams } from '@/platform';

import type { PaymentDuring } from '../selectPayment/types';

/** How far a payment has come. */
export type BankPaymentState =
  /** The gateway has given no result yet. */
  | 'atBank'
  /** Paid or pending at the bank, but the platform hasn't accepted the credit yet. */
  | 'owed'
  /** The platform has accepted the credit. Its end isn't known yet. */
  | 'running'
  /** The money has reached the wallet. */
  | 'credited'
  /**
   * The money may still arrive, although the platform has refused the credit or can't check the gateway's result. The
   * bank hasn't decided yet, or nobody has told the app.
   */
  | 'undecided'
  /** The platform doubts that the gateway's result is genuine. */
  | 'unverified'
  /** The money won't arrive: the platform has refused it for good, or the bank has declined the payment. */
  | 'refused';

export interface BankPayment {
  /** The order id at the gateway. */
  readonly orderId: string;
  /** Cents. */
  readonly amount: number;
  /** The flow in which the customer paid. */
  readonly during: PaymentDuring;
  readonly state: BankPaymentState;
  /** When the record was created, in milliseconds. */
  readonly since?: number;
  /** The gateway's signed result. */
  readonly directBanking?: DirectBankingParams;
  /** The id of the platform's order that credits the wallet. */
  readonly uuid?: string;
  /** The payment was turned down, and the customer hasn't read that yet. */
  readonly isNews?: boolean;
}

/** The gateway's status code for a payment that the bank hasn't confirmed yet. */
export const PENDING = '22';

export const isPendingAtBank = ({ directBanking }: { readonly directBanking?: DirectBankingParams | null }) =>
  directBanking?.statusCode === PENDING;

type HasState = Pick<BankPayment, 'state'>;

/** Whether the money may still arrive. If the customer pays again meanwhile, she may pay twice. */
export const isUnconfirmed = ({ state }: HasState) => state === 'owed' || state === 'running' || state === 'undecided';

export const isInCredits = ({ state }: HasState) => state === 'credited';

/** Whether the money hasn't arrived, and only the operator can help. */
export const isTurnedDown = ({ state }: HasState) => state === 'refused' || state === 'unverified';

/** In milliseconds. A payment that the platform hasn't accepted by then won't arrive any more. */
const LONGEST_DOUBT = daysToMillis(7);

/** Whether the record can be deleted. Without a result from the gateway, the customer hasn't paid. */
export const isObsolete = ({ state, since = Date.now() }: BankPayment) =>
  state === 'atBank' || ((state === 'undecided' || state === 'unverified') && since < Date.now() - LONGEST_DOUBT);

/** The customer's id from `ownerIdSelector`. Without an id there is no record, as she couldn't be recognised later. */
type OwnerId = string | undefined;

/** Each customer has her own key, so that another customer's session never sends her payments. */
const keyOf = (ownerId: string) => `@vlmr/payments/${ownerId}`;

/** Earlier versions stored only payments in the state "owed", and only their amount and result. */
type Stored = Partial<BankPayment> & Pick<BankPayment, 'amount'>;

const restored = (payment: Stored): BankPayment => ({
  orderId: String(payment.directBanking?.orderId),
  during: 'creditWallet',
  state: 'owed',
  ...payment,
});

async function read(ownerId: string) {
  const stored = parseJson(await secureStore.get(keyOf(ownerId)));
  return Array.isArray(stored) ? (stored as readonly Stored[]).map(restored) : [];
}

async function write(ownerId: string, payments: readonly BankPayment[]) {
  try {
    if (payments.length > 0) await secureStore.set(keyOf(ownerId), JSON.stringify(payments));
    else await secureStore.remove(keyOf(ownerId));
  } catch (error) {
    // The payment can go on without its record.
    console.info('The list of payments could not be changed', error);
  }
}

type Change = (payments: readonly BankPayment[]) => readonly BankPayment[];

/**
 * The changes that couldn't be stored yet, by customer. They wait here while the phone can't read the records, because
 * writing then would erase the older ones.
 */
const unsavedChanges = new Map<string, readonly Change[]>();

async function readWithChanges(ownerId: string) {
  const stored: readonly BankPayment[] | null = await orElse(null, () => read(ownerId));
  const unsaved = unsavedChanges.get(ownerId) ?? [];
  const payments = unsaved.reduce((all, change) => change(all), stored ?? []);
  return { payments, unsaved, isRead: stored !== null };
}

/** Two changes at the same time would overwrite each other. */
const queue = createQueue();

const update = (ownerId: OwnerId, change: Change) =>
  queue.add(async () => {
    if (!ownerId) return;
    const { payments, unsaved, isRead } = await readWithChanges(ownerId);
    unsavedChanges.set(ownerId, isRead ? [] : [...unsaved, change]);
    if (isRead) await write(ownerId, change(payments));
  });

export const bankPaymentsOf = (ownerId: string) => queue.add(async () => (await readWithChanges(ownerId)).payments);

/** Creates or updates the record of a payment. */
export const noteBankPayment = (ownerId: OwnerId, payment: BankPayment) =>
  update(ownerId, payments => {
    const known = payments.find(({ orderId }) => orderId === payment.orderId);
    const isNews = isTurnedDown(payment) && (known && isTurnedDown(known) ? known.isNews : true);
    return [...payments.filter(other => other !== known), { since: Date.now(), ...known, ...payment, isNews }];
  });

/**
 * Notes which failed payments the customer has read about. If the bank itself declined one, its record is deleted: no
 * money is missing.
 */
export const noteFailureRead = (ownerId: OwnerId, isRead: (payment: BankPayment) => boolean) =>
  update(ownerId, payments =>
    payments.flatMap(payment => {
      if (!payment.isNews || !isRead(payment)) return payment;
      return isPendingAtBank(payment) ? [] : { ...payment, isNews: false };
    }),
  );

export const deleteBankPayments = (ownerId: OwnerId, isOver: (payment: BankPayment) => boolean) =>
  update(ownerId, payments => payments.filter(payment => !isOver(payment)));
