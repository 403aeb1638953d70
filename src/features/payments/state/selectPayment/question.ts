import { call, select } from 'typed-redux-saga';

import { isKindRunningSelector, isSureDespite } from '@/features/dashboard/state';
import { t } from '@/i18n';

import { isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import { endPayments, isRunningNow, notArrivedText } from '../wallet/settleBankPayments';
import type { PaymentDuring } from './types';

const isFor = (during: PaymentDuring) => (payment: BankPayment) => isTurnedDown(payment) && payment.during === during;

/**
 * Before new money is paid: whose earlier payment at the bank may still come, or has been lost on its way, is asked
 * whether to pay once more. The platform may know of a credit that has no record here.
 */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring) {
  const lost = payments.filter(isFor(during));
  if (lost.length > 0) {
    const text = `${notArrivedText(lost)} ${t('SelectPayment.notArrived.payAgain')}`;
    if (!(yield* call(isSureDespite, { title: t('SelectPayment.notArrived.title'), text }))) return false;
    // Nobody is asked a second time about money that won't come.
    yield* endPayments(isFor(during));
    return true;
  }
  const isCreditRunning = (yield* select(isKindRunningSelector, 'bankCredit')) && (yield* isRunningNow('bankCredit'));
  if (!isCreditRunning && !payments.some(isUnconfirmed)) return true;
  const unconfirmed = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  return yield* call(isSureDespite, unconfirmed);
}
