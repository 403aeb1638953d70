import { call, select } from 'typed-redux-saga';

import { ignoringFailure } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { fetchCustomerWalletSaga } from '@/features/account/state';
import type { ErrorMapForOrderState } from '@/features/lines/state';
import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';
import { whenUncovered } from '@/services/navigation';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { payerIdSelector } from '../orderParts';
import { isInWalletSelector } from '../selectPayment/selectors';
import { forgetCredit, isSettled, orderCredit, type CreditEnd } from './creditOrder';
import { keptPayments, type GatewayPayment } from './keptPayments';

/** No page waits for these credits. */
const UNSEEN: ErrorMapForOrderState = { key: 'redirectAfterCreditWallet', type: {} };

const isRefused = (end: CreditEnd) => end === 'failed' || end === 'unverified';

function* creditOne(payment: GatewayPayment) {
  const credit = { ...payment, during: 'creditWallet' } as const;
  const { end } = yield* orderCredit(credit, UNSEEN);
  if (isSettled(end)) yield* forgetCredit(credit);
  if (isRefused(end)) {
    Toast.showError(t('Dashboard.MyWallet.creditWallet.notArrived', { amount: formatAmount(payment.amount) }));
  }
  return end;
}

/**
 * Sends what this customer has paid at the gateway and the platform hasn't credited. Gives the cents that it now has
 * credited, those that it still owes, and those that it refuses, of which the customer has been told.
 */
export function* creditLeftOver() {
  const sums = { credited: 0, owed: 0, refused: 0 };
  const externalId = yield* select(payerIdSelector);
  const payments = externalId ? yield* call(keptPayments, externalId) : [];
  if (payments.length === 0) return sums;

  return yield* whileLoading('addMoney', function* () {
    for (const payment of payments) {
      const end = yield* creditOne(payment);
      if (end === 'completed') sums.credited += payment.amount;
      if (end === 'owed') sums.owed += payment.amount;
      if (isRefused(end)) sums.refused += payment.amount;
    }
    return sums;
  });
}

function* tellCredited(credited: number) {
  if (credited === 0) return;
  // A credit that took long may have been spent already.
  yield* fetchCustomerWalletSaga();
  if (!(yield* select(isInWalletSelector, credited))) return;
  const title = t('Dashboard.MyWallet.creditWallet.arrivedTitle');
  const text = t('Dashboard.MyWallet.creditWallet.arrived', { amount: formatAmount(credited) });
  ignoringFailure(() => dialog.show({ title, text, buttons: [t('ok')], isDismissable: true }));
}

export function* creditLeftOverAtStart() {
  yield* call(() => new Promise<void>(whenUncovered));
  const { credited } = yield* creditLeftOver();
  yield* tellCredited(credited);
}

/** Before the wallet is topped up. Gives whether an earlier payment was on its way, of which the customer is told. */
export function* creditLeftOverFirst() {
  const { credited, owed, refused } = yield* creditLeftOver();
  yield* tellCredited(credited);
  if (owed > 0) Toast.showPending(t('SelectPayment.topupPaymentPendingNotify'));
  return credited + owed + refused > 0;
}
