import { call, delay, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { fetchCustomerWalletSaga } from '@/features/account/state';
import {
  isUntoldSelector,
  leftOrdersSelector,
  orderNewsIn,
  PURCHASES,
  runningOrdersSelector,
  type OrderKind,
  type RunningOrder,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { topModal } from '@/kit/modals/modalTurns';
import { velmora } from '@/platform';
import { formatAmount } from '@/services/format/prices';
import { isLoadingSelector } from '@/services/loadingStatus';
import { SETTLING } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import {
  bankPaymentsOf,
  endBankPayments,
  isInCredits,
  isTurnedDown,
  isUnconfirmed,
  noteBankPayment,
  type BankPayment,
} from '../gateway/bankPayments';
import { PENDING } from '../gateway/gateway';
import { payerIdSelector } from '../orderParts';
import { isInWalletSelector, isPaymentRunningSelector } from '../selectPayment/selectors';
import { orderCredit } from './creditOrder';

export function* endPayments(hasEnded: (payment: BankPayment) => boolean) {
  const payer = yield* select(payerIdSelector);
  return payer ? yield* call(endBankPayments, payer, hasEnded) : [];
}

/** What the platform has accepted is asked for its end. Anything else is sent once more. */
function* settle(payer: string, payment: BankPayment) {
  const { state, uuid, directBanking } = payment;
  if (state === 'running' && uuid) {
    const order = yield* call(() => orElse(null, () => velmora.getProductOrderBySandBoxUuid(uuid)));
    if (order?.state === 'COMPLETED') {
      const credited = { ...payment, state: 'credited' } as const;
      yield* call(noteBankPayment, payer, credited);
      return credited;
    }
    if (order?.state !== 'FAILED') return payment;
    if (directBanking?.statusCode === PENDING) {
      // The bank has said no, so there is nothing to look after.
      yield* endPayments(({ orderId }) => orderId === payment.orderId);
      return { ...payment, state: 'refused' } as const;
    }
  }
  const { end } = yield* orderCredit(payment, { isAlone: true });
  return { ...payment, state: end };
}

/**
 * Asks the platform whether such an order runs: also one of another phone, or one that the gateway has sent. Where it
 * can't be read, what is known counts.
 */
export function* isRunningNow(...kinds: readonly OrderKind[]) {
  const listed = yield* call(() => orElse(null, () => velmora.api.fetchPendingProductOrders()));
  const running = yield* select((state: RootState) =>
    listed ? orderNewsIn(state, listed).running : runningOrdersSelector(state),
  );
  return running.some(({ kind }) => kinds.includes(kind));
}

const isPurchase = ({ kind }: RunningOrder) => PURCHASES.some(name => name === kind);

/** Whether a worker waits for the end of a purchase, and tells it. */
export const isPurchaseAwaitedSelector = (state: RootState) =>
  runningOrdersSelector(state).some(order => order.isAwaited && isPurchase(order));

/** Whether a purchase goes on for which no worker waits. It may still fail, and leave its money in the credits. */
export const isPurchaseLeftSelector = (state: RootState) =>
  leftOrdersSelector(state).some(order => isPurchase(order) && isUntoldSelector(state, order));

/**
 * Brings this customer's payments at the gateway up to date, and gives those that were due and those in the credits.
 * Without any it asks the platform nothing. Call it while no payment runs: one without a result was then never made, or
 * the gateway tells the platform itself.
 */
export function* settleBankPayments(isDue = (payment: BankPayment) => isUnconfirmed(payment) || isTurnedDown(payment)) {
  const payer = yield* select(payerIdSelector);
  const payments = payer ? yield* call(bankPaymentsOf, payer) : [];
  if (!payer || payments.length === 0) return [];
  yield* endPayments(({ state }) => state === 'atBank');
  // A purchase that runs is about to take what was credited for it.
  const isTaken = payments.some(isInCredits) && (yield* isRunningNow(...PURCHASES));
  const made = payments.filter(payment => isDue(payment) || (isInCredits(payment) && !isTaken));
  if (!made.some(isDue)) return made;

  return yield* whileLoading('addMoney', function* () {
    const settled: BankPayment[] = [];
    for (const payment of made) settled.push(isDue(payment) ? yield* settle(payer, payment) : payment);
    return settled;
  });
}

const sumOf = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  payments.reduce((sum, { amount }) => sum + amount, 0);

export const notArrivedText = (payments: readonly Pick<BankPayment, 'amount'>[]) =>
  t('Dashboard.MyWallet.creditWallet.notArrived', { amount: formatAmount(sumOf(payments)) });

/** Ends once it has been read, so that whatever is told or asked next doesn't lie over it. */
const tell = (title: string, text: string) =>
  orElse(null, () => dialog.show({ title, text, buttons: [t('ok')], isDismissable: true }));

/** Says that the money is in the credits, if it still is. Gives whether it has said so. */
export function* tellArrived(payments: readonly BankPayment[]) {
  if (payments.length === 0 || !(yield* fetchCustomerWalletSaga())) return false;
  const arrived = yield* endPayments(({ orderId }) => payments.some(payment => payment.orderId === orderId));
  // It may have been told or spent already.
  if (arrived.length === 0 || !(yield* select(isInWalletSelector, sumOf(arrived)))) return false;
  const amount = formatAmount(sumOf(arrived));
  const text = t('Dashboard.MyWallet.creditWallet.arrived', { amount });
  yield* call(tell, t('Dashboard.MyWallet.creditWallet.arrivedTitle'), text);
  return true;
}

/** Over an open question, a notice that comes by itself would catch the tap that was meant for the question. */
export function* untilNothingIsAsked() {
  const isSettling = (state: RootState) => isLoadingSelector(state, 'tellBankPayments');
  do yield* delay(SETTLING);
  while (topModal() !== undefined || (yield* select(isPaymentRunningSelector)) || (yield* select(isSettling)));
}

/** Tells what has become of the payments of which the customer has seen no end. */
export function* tellBankPayments() {
  const payments = yield* whileLoading('tellBankPayments', () => settleBankPayments(isUnconfirmed));
  if (payments.length === 0) return;
  yield* untilNothingIsAsked();
  const lost = payments.filter(isTurnedDown);
  if (lost.length > 0) yield* call(tell, t('SelectPayment.notArrived.title'), notArrivedText(lost));
  yield* tellArrived(payments.filter(isInCredits));
}
