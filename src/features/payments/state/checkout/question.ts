import { call, select } from 'typed-redux-saga';

import { isSureDespite, reloadSubscriptions, runningOrderSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';

import { isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import type { PaymentDuring } from '../selectPayment/types';
import { endPayments, notArrivedText, noteTold } from '../wallet/settleBankPayments';

const isFor = (during: PaymentDuring) => (payment: BankPayment) => isTurnedDown(payment) && payment.during === during;

/** One of another phone, or one that the gateway has sent. Where the platform can't be asked, what is known counts. */
function* isCreditRunning() {
  if (yield* select(runningOrderSelector, 'bankCredit')) yield* call(reloadSubscriptions);
  return Boolean(yield* select(runningOrderSelector, 'bankCredit'));
}

/**
 * Before new money is paid: whose earlier payment at the bank may still come, or has been lost on its way, is asked
 * whether to pay once more.
 */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring) {
  const lost = payments.filter(isFor(during));
  if (lost.length > 0) {
    const text = `${notArrivedText(lost)} ${t('SelectPayment.notArrived.payAgain')}`;
    const isSure = yield* call(isSureDespite, { title: t('SelectPayment.notArrived.title'), text });
    yield* noteTold(isFor(during));
    if (!isSure) return false;
    // Nobody is asked a second time about money that won't come.
    yield* endPayments(isFor(during));
    return true;
  }
  if (!payments.some(isUnconfirmed) && !(yield* isCreditRunning())) return true;
  const unconfirmed = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  if (!(yield* call(isSureDespite, unconfirmed))) return false;
  yield* endPayments(({ state }) => state === 'undecided');
  return true;
}
