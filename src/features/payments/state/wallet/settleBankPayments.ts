import { call, delay, put, race, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { balanceSelector, fetchCustomerWalletSaga, ownerIdSelector } from '@/features/account/state';
import { endOfState, updateOrder, runningOrdersSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { formatAmount } from '@/services/format/prices';
import { isLoadingSelector } from '@/services/loadingStatus';
import { whileLoading, type ReadOptions } from '@/services/store';
import { tellInDialog } from '@/services/tellInDialog';
import { inTurn } from '@/services/turns';

import {
  bankPaymentsOf,
  endBankPayments,
  isForgotten,
  isInCredits,
  isPendingAtBank,
  noteBankPayment,
  noteTurnedDownTold,
  type BankPayment,
} from '../gateway/bankPayments';
import { orderCredit } from './creditOrder';

/** Whoever isn't known has none. */
function* ownPayments() {
  const payer = yield* select(ownerIdSelector);
  return payer ? yield* call(bankPaymentsOf, payer) : [];
}

export function* endPayments(hasEnded: (payment: BankPayment) => boolean) {
  yield* call(endBankPayments, yield* select(ownerIdSelector), hasEnded);
}

export function* noteTold(isTold: (payment: BankPayment) => boolean) {
  yield* call(noteTurnedDownTold, yield* select(ownerIdSelector), isTold);
}

/** What the platform has accepted is asked for its end. Anything else is sent once more. */
function* settle(payment: BankPayment) {
  const { state, uuid } = payment;
  if (state === 'running' && uuid) {
    const order = yield* call(() => orElse(null, () => velmora.getProductOrderBySandBoxUuid(uuid)));
    const end = endOfState(order?.state);
    if (!end) return;
    // A payment that the bank hadn't confirmed has failed there, and is final.
    if (end === 'completed' || isPendingAtBank(payment)) {
      const settled = { ...payment, state: end === 'completed' ? 'credited' : 'refused' } as const;
      yield* call(noteBankPayment, yield* select(ownerIdSelector), settled);
      return;
    }
  }
  yield* orderCredit(payment, { isAlone: true });
}

/** What the platform hasn't refused for good is told once more: it has believed some in the end. */
const mayStillArrive = ({ state }: BankPayment) => state !== 'credited' && state !== 'refused';

/** In milliseconds. What takes longer stands as it was: its customer wants to buy something else. */
const LONGEST_SETTLING = 8000;

/**
 * Brings this customer's payments at the gateway up to date, and gives them. Without any it asks the platform nothing.
 * Call it while no payment runs: one without a result was then never made, or the gateway tells the platform itself.
 */
export function* settleBankPayments(isDue = mayStillArrive) {
  const payments = yield* ownPayments();
  if (payments.length === 0) return [];
  yield* endPayments(isForgotten);
  const open = payments.filter(payment => !isForgotten(payment));
  const due = open.filter(isDue);
  if (due.length === 0) return open;

  const settleAll = function* () {
    try {
      for (const payment of due) yield* settle(payment);
    } finally {
      // Cut off before its answer: nobody waits for it any more, and it may still arrive.
      const sent = (yield* select(runningOrdersSelector)).find(order => order.kind === 'bankCredit' && order.isAwaited);
      if (sent) yield* put(updateOrder(sent.orderDate, { is: 'lost' }));
    }
  };
  yield* race([call(settleAll), delay(LONGEST_SETTLING)]);
  return yield* ownPayments();
}

const sumOf = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  payments.reduce((sum, { amount }) => sum + amount, 0);

export const notArrivedText = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  t('Dashboard.MyWallet.creditWallet.notArrived', { amount: formatAmount(sumOf(payments)) });

const tell = (title: string, text: string) => orElse(null, () => tellInDialog({ title, text }));

/** Money may have come or gone since the last read. Gives whether the wallet was read, and tells a failure by itself. */
export function* readWallet(options?: ReadOptions) {
  responseCache.invalidate();
  return yield* fetchCustomerWalletSaga(options);
}

/**
 * Says which money has come, and how much is in the credits by the last read, if any is left. Gives whether it has said
 * so.
 */
export function* tellArrived() {
  const arrived = (yield* ownPayments()).filter(isInCredits);
  if (arrived.length === 0) return false;
  const credits = (yield* select(balanceSelector)) ?? 0;
  const isNews = credits > 0;
  if (isNews) {
    const amounts = { amount: formatAmount(sumOf(arrived)), credits: formatAmount(credits) };
    const text = t('Dashboard.MyWallet.creditWallet.arrived', amounts);
    yield* call(tell, t('Dashboard.MyWallet.creditWallet.arrivedTitle'), text);
  }
  // Whoever closes the app before she has read it is told again.
  yield* endPayments(isInCredits);
  return isNews;
}

/** Tells what has become of the payments of which the customer has seen no end. */
export function* tellBankPayments() {
  // Two at a time would send the same payment twice.
  if (yield* select(isLoadingSelector, 'tellBankPayments')) return;
  let lost: readonly BankPayment[] = [];
  let hasArrived = false;
  function* bringUpToDate() {
    const payments = yield* whileLoading('tellBankPayments', () => settleBankPayments());
    lost = payments.filter(({ isNews }) => isNews);
    // Nobody has pressed anything. What can't be told now is told at the next start.
    hasArrived = payments.some(isInCredits) && (yield* readWallet({ silent: true }));
  }
  function* tellEnds() {
    if (lost.length > 0) {
      yield* call(tell, t('SelectPayment.notArrived.title'), notArrivedText(lost));
      yield* noteTold(({ orderId }) => lost.some(payment => payment.orderId === orderId));
    }
    if (hasArrived) yield* tellArrived();
  }
  yield* inTurn('bankPayment', tellEnds, bringUpToDate);
}
