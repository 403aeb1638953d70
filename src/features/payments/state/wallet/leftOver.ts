import { call, put, select } from 'typed-redux-saga';

import { ignoringFailure } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { fetchCustomerWallet } from '@/features/account/state';
import type { ErrorMapForOrderState } from '@/features/lines/state';
import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { payerIdSelector } from '../orderParts';
import { forgetCredit, orderCredit } from './creditOrder';
import { keptPayments, type GatewayPayment } from './keptPayments';

/** No page waits for these credits. */
const UNSEEN: ErrorMapForOrderState = { key: 'redirectAfterCreditWallet', type: {} };

function* creditOne(payment: GatewayPayment) {
  const credit = { ...payment, during: 'creditWallet' } as const;
  let { end } = yield* orderCredit(credit, UNSEEN);
  // While an order from before the restart was still running, this one failed beside it. Now the platform knows.
  if (end === 'failed') ({ end } = yield* orderCredit(credit, UNSEEN));
  if (end !== 'owed') yield* forgetCredit(credit);
  if (end === 'failed' || end === 'unverified') {
    Toast.showError(t('Dashboard.MyWallet.creditWallet.notArrived', { amount: formatAmount(payment.amount) }));
  }
  return end;
}

/**
 * Sends what this customer has paid at the gateway and the platform hasn't credited. Gives the cents that it now has
 * credited, and those that it still owes.
 */
export function* creditLeftOver() {
  const sums = { credited: 0, owed: 0 };
  const externalId = yield* select(payerIdSelector);
  const payments = externalId ? yield* call(keptPayments, externalId) : [];
  if (payments.length === 0) return sums;

  return yield* whileLoading('addMoney', function* () {
    for (const payment of payments) {
      const end = yield* creditOne(payment);
      if (end === 'completed') sums.credited += payment.amount;
      if (end === 'owed') sums.owed += payment.amount;
    }
    yield* put(fetchCustomerWallet());
    return sums;
  });
}

export function* creditLeftOverAtStart() {
  const { credited } = yield* creditLeftOver();
  if (credited === 0) return;
  const title = t('Dashboard.MyWallet.creditWallet.arrivedTitle');
  const text = t('Dashboard.MyWallet.creditWallet.arrived', { amount: formatAmount(credited) });
  ignoringFailure(() => dialog.show({ title, text, buttons: [t('ok')], isDismissable: true }));
}
