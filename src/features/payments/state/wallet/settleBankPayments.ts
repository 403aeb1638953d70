import { call, delay, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { balanceSelector, fetchCustomerWalletSaga } from '@/features/account/state';
import { t } from '@/i18n';
import { isPageCovered } from '@/kit/modals/modalTurns';
import { responseCache, velmora } from '@/platform';
import { formatAmount } from '@/services/format/prices';
import { isLoadingSelector } from '@/services/loadingStatus';
import { SETTLING } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import {
  bankPaymentsOf,
  endBankPayments,
  isInCredits,
  isPendingAtBank,
  isTurnedDown,
  isUnconfirmed,
  noteBankPayment,
  type BankPayment,
} from '../gateway/bankPayments';
import { payerIdSelector } from '../payment/orderParts';
import { isPaymentRunningSelector } from '../selectPayment/selectors';
import { orderCredit } from './creditOrder';

export function* endPayments(hasEnded: (payment: BankPayment) => boolean) {
  const payer = yield* select(payerIdSelector);
  return payer ? yield* call(endBankPayments, payer, hasEnded) : [];
}

/** What the platform has accepted is asked for its end. Anything else is sent once more. */
function* settle(payer: string, payment: BankPayment) {
  const { state, uuid } = payment;
  if (state === 'running' && uuid) {
    const order = yield* call(() => orElse(null, () => velmora.getProductOrderBySandBoxUuid(uuid)));
    if (order?.state === 'COMPLETED') {
      const credited = { ...payment, state: 'credited' } as const;
      yield* call(noteBankPayment, payer, credited);
      return credited;
    }
    if (order?.state !== 'FAILED') return payment;
    if (isPendingAtBank(payment)) {
      // The bank has said no, so there is nothing to look after.
      yield* endPayments(({ orderId }) => orderId === payment.orderId);
      return { ...payment, state: 'refused' } as const;
    }
  }
  const { end } = yield* orderCredit(payment, { isAlone: true });
  return { ...payment, state: end };
}

interface SettledPayment extends BankPayment {
  /** The customer hasn't read before that it didn't arrive. */
  readonly isNews?: boolean;
}

/** What the platform hasn't refused for good is told once more: it has believed some in the end. */
const mayStillArrive = (payment: BankPayment) => isUnconfirmed(payment) || payment.state === 'unverified';

/**
 * Brings this customer's payments at the gateway up to date, and gives them. Without any it asks the platform nothing.
 * Call it while no payment runs: one without a result was then never made, or the gateway tells the platform itself.
 */
export function* settleBankPayments(isDue = mayStillArrive) {
  const payer = yield* select(payerIdSelector);
  const payments = payer ? yield* call(bankPaymentsOf, payer) : [];
  if (!payer || payments.length === 0) return [];
  yield* endPayments(({ state }) => state === 'atBank');
  const open: readonly SettledPayment[] = payments.filter(({ state }) => state !== 'atBank');
  if (!open.some(isDue)) return open;

  return yield* whileLoading('addMoney', function* () {
    const settled: SettledPayment[] = [];
    for (const payment of open) {
      settled.push(isDue(payment) ? { ...(yield* settle(payer, payment)), isNews: !isTurnedDown(payment) } : payment);
    }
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

/** Says that the money has come, and how much is in the credits, if any is left. Gives whether it has said so. */
export function* tellArrived(payments: readonly BankPayment[]) {
  if (payments.length === 0) return false;
  responseCache.invalidate();
  if (!(yield* fetchCustomerWalletSaga())) return false;
  const arrived = yield* endPayments(({ orderId }) => payments.some(payment => payment.orderId === orderId));
  const credits = (yield* select(balanceSelector)) ?? 0;
  // It may have been told or spent already.
  if (arrived.length === 0 || credits <= 0) return false;
  const amounts = { amount: formatAmount(sumOf(arrived)), credits: formatAmount(credits) };
  const text = t('Dashboard.MyWallet.creditWallet.arrived', amounts);
  yield* call(tell, t('Dashboard.MyWallet.creditWallet.arrivedTitle'), text);
  return true;
}

/** Over an open question, a notice that comes by itself would catch the tap that was meant for the question. */
export function* untilNothingIsAsked() {
  const isSettling = (state: RootState) => isLoadingSelector(state, 'tellBankPayments');
  do yield* delay(SETTLING);
  while (isPageCovered() || (yield* select(isPaymentRunningSelector)) || (yield* select(isSettling)));
}

/** Tells what has become of the payments of which the customer has seen no end. Gives whether one is in the credits. */
export function* tellBankPayments() {
  const payments = yield* whileLoading('tellBankPayments', () => settleBankPayments());
  const lost = payments.filter(payment => payment.isNews && isTurnedDown(payment));
  const arrived = payments.filter(isInCredits);
  if (lost.length + arrived.length === 0) return false;
  yield* untilNothingIsAsked();
  if (lost.length > 0) yield* call(tell, t('SelectPayment.notArrived.title'), notArrivedText(lost));
  return yield* tellArrived(arrived);
}
