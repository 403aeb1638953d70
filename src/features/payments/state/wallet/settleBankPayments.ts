import { call, delay, put, race, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { balanceSelector, fetchCustomerWalletSaga, ownerIdSelector } from '@/features/account/state';
import { endOfState, runningOrdersSelector, updateOrder } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { formatAmount } from '@/services/format/prices';
import { isLoadingSelector } from '@/services/loadingStatus';
import { whileLoading, withCleanUp, type ReadOptions } from '@/services/store';
import { tellInDialog } from '@/services/tellInDialog';
import { inTurn } from '@/services/turns';

import {
  bankPaymentsOf,
  deleteBankPayments,
  isInCredits,
  isObsolete,
  isPendingAtBank,
  noteBankPayment,
  noteFailureRead,
  type BankPayment,
} from '../gateway/bankPayments';
import { orderCredit } from './creditOrder';

/** Returns the bank payments of the signed-in customer. */
function* ownPayments() {
  const ownerId = yield* select(ownerIdSelector);
  return ownerId ? yield* call(bankPaymentsOf, ownerId) : [];
}

export function* deleteOwnPayments(isOver: (payment: BankPayment) => boolean) {
  yield* call(deleteBankPayments, yield* select(ownerIdSelector), isOver);
}

export function* noteOwnFailureRead(isRead: (payment: BankPayment) => boolean) {
  yield* call(noteFailureRead, yield* select(ownerIdSelector), isRead);
}

/** Brings one payment up to date. If its credit is running, asks for the end. Otherwise orders the credit once more. */
function* settle(payment: BankPayment) {
  const { state, uuid } = payment;
  if (state === 'running' && uuid) {
    const order = yield* call(() => orElse(null, () => velmora.getProductOrderBySandBoxUuid(uuid)));
    const end = endOfState(order?.state);
    if (!end) return;
    // If the bank hadn't confirmed the payment, a failure means that the bank has declined it, and the record is final.
    if (end === 'completed' || isPendingAtBank(payment)) {
      const settled = { ...payment, state: end === 'completed' ? 'credited' : 'refused' } as const;
      yield* call(noteBankPayment, yield* select(ownerIdSelector), settled);
      return;
    }
  }
  yield* orderCredit(payment, { isAlone: true });
}

/** Whether it is worth asking the platform again. It may accept even an "unverified" payment later. */
const mayStillArrive = ({ state }: BankPayment) => state !== 'credited' && state !== 'refused';

/** In milliseconds. After that the payments keep their states: the customer is waiting to buy something else. */
const LONGEST_SETTLING = 8000;

/**
 * Brings the customer's bank payments up to date and returns them. Asks the platform only about those that are `isDue`.
 * Call it only while no payment runs, because it deletes each record without a result. Either the customer hasn't paid
 * then, or the gateway tells the platform itself.
 */
export function* settleBankPayments(isDue = mayStillArrive) {
  const payments = yield* ownPayments();
  if (payments.length === 0) return [];
  yield* deleteOwnPayments(isObsolete);
  const open = payments.filter(payment => !isObsolete(payment));
  // Without the gateway's result, the platform would charge the registered card instead.
  const due = open.filter(payment => payment.directBanking && isDue(payment));
  if (due.length === 0) return open;

  function* settleAll() {
    for (const payment of due) yield* settle(payment);
  }
  /** If the time was up, marks the credit that is still running as lost: no worker waits for its end any more. */
  function* giveUp() {
    const sent = (yield* select(runningOrdersSelector)).find(order => order.kind === 'bankCredit' && order.isAwaited);
    if (sent) yield* put(updateOrder(sent.orderDate, { is: 'lost' }));
  }
  yield* race([call(() => withCleanUp(settleAll, giveUp)), delay(LONGEST_SETTLING)]);
  return yield* ownPayments();
}

const sumOf = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  payments.reduce((sum, { amount }) => sum + amount, 0);

export const notArrivedText = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  t('Dashboard.MyWallet.creditWallet.notArrived', { amount: formatAmount(sumOf(payments)) });

const tell = (title: string, text: string) => orElse(null, () => tellInDialog({ title, text }));

/** Reads the wallet anew, not from the cache. Returns whether that worked. A failure shows a toast, unless `silent`. */
export function* readWallet(options?: ReadOptions) {
  responseCache.invalidate();
  return yield* fetchCustomerWalletSaga(options);
}

/**
 * Tells the customer which bank payments have arrived and how much she has in credits. Shows nothing if no payment has
 * arrived, or if the credits are spent. Returns whether it has shown the message.
 */
export function* tellArrived() {
  const arrived = (yield* ownPayments()).filter(isInCredits);
  if (arrived.length === 0) return false;
  const credits = (yield* select(balanceSelector)) ?? 0;
  const hasCredits = credits > 0;
  if (hasCredits) {
    const amounts = { amount: formatAmount(sumOf(arrived)), credits: formatAmount(credits) };
    const text = t('Dashboard.MyWallet.creditWallet.arrived', amounts);
    yield* call(tell, t('Dashboard.MyWallet.creditWallet.arrivedTitle'), text);
  }
  // Only now: if she closes the app before she has read the message, the next start shows it again.
  yield* deleteOwnPayments(isInCredits);
  return hasCredits;
}

/** Tells the customer how her earlier bank payments have ended, if she doesn't know yet. */
export function* tellBankPayments() {
  // Two runs at the same time would send the same payment twice.
  if (yield* select(isLoadingSelector, 'tellBankPayments')) return;
  let failed: readonly BankPayment[] = [];
  let hasArrived = false;
  function* bringUpToDate() {
    const payments = yield* whileLoading('tellBankPayments', () => settleBankPayments());
    failed = payments.filter(({ isNews }) => isNews);
    // Silent, because the customer hasn't asked for this read. If it fails, the next start tells her.
    hasArrived = payments.some(isInCredits) && (yield* readWallet({ silent: true }));
  }
  function* tellEnds() {
    if (failed.length > 0) {
      yield* call(tell, t('SelectPayment.notArrived.title'), notArrivedText(failed));
      yield* noteOwnFailureRead(({ orderId }) => failed.some(payment => payment.orderId === orderId));
    }
    if (hasArrived) yield* tellArrived();
  }
  yield* inTurn('bankPayment', tellEnds, bringUpToDate);
}
