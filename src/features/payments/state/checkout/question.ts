import { call, select } from 'typed-redux-saga';

import {
  confirmRepeat,
  hasOrderEnded,
  possibleDuplicatesSelector,
  reloadSubscriptions,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import type { RootState } from '@/services/store';

import { isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import type { PaymentDuring } from '../selectPayment/types';
import { deleteOwnPayments, notArrivedText, noteOwnFailureRead } from '../wallet/settleBankPayments';

const hasFailedDuring = (during: PaymentDuring) => (payment: BankPayment) =>
  isTurnedDown(payment) && payment.during === during;

/**
 * Returns the orders that may still add money to the wallet. The customer may have sent them by card or from another
 * phone, or the gateway did. Before a wallet top-up, `mayOrderAgain` has already asked her about those by card.
 */
export function doubtfulCreditsSelector(state: RootState, during: PaymentDuring) {
  const kinds = during === 'creditWallet' ? (['bankCredit'] as const) : (['bankCredit', 'credit'] as const);
  return kinds.flatMap(kind => possibleDuplicatesSelector(state, { kind, line: null }));
}

function* mayCreditArrive(during: PaymentDuring) {
  if ((yield* select(doubtfulCreditsSelector, during)).length === 0) return false;
  const isRead = yield* call(reloadSubscriptions);
  return !isRead || !(yield* select(doubtfulCreditsSelector, during)).every(hasOrderEnded);
}

/**
 * Returns whether the customer may go on to pay. If an earlier payment was turned down, or may still arrive, it first
 * asks her whether to pay again.
 */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring) {
  const failed = payments.filter(hasFailedDuring(during));
  if (failed.length > 0) {
    const text = `${notArrivedText(failed)} ${t('SelectPayment.notArrived.payAgain')}`;
    const isSure = yield* call(confirmRepeat, { title: t('SelectPayment.notArrived.title'), text });
    yield* noteOwnFailureRead(hasFailedDuring(during));
    if (!isSure) return false;
    // This money won't arrive, so don't ask her about it again.
    yield* deleteOwnPayments(hasFailedDuring(during));
    return true;
  }
  if (!payments.some(isUnconfirmed) && !(yield* mayCreditArrive(during))) return true;
  const unconfirmed = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  if (!(yield* call(confirmRepeat, unconfirmed))) return false;
  yield* deleteOwnPayments(({ state }) => state === 'undecided');
  return true;
}
