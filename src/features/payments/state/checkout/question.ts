import { call, select } from 'typed-redux-saga';

import {
  possibleDuplicatesSelector,
  hasOrderEnded,
  confirmRepeat,
  reloadSubscriptions,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import type { RootState } from '@/services/store';

import { isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import type { PaymentDuring } from '../selectPayment/types';
import { endPayments, notArrivedText, noteTold } from '../wallet/settleBankPayments';

const isFor = (during: PaymentDuring) => (payment: BankPayment) => isTurnedDown(payment) && payment.during === during;

/**
 * The credits that may still come: from a card, of another phone, or sent by the gateway. Whoever tops up the wallet has
 * been asked about those from a card before.
 */
export function doubtfulCreditsSelector(state: RootState, during: PaymentDuring) {
  const kinds = during === 'creditWallet' ? (['bankCredit'] as const) : (['bankCredit', 'credit'] as const);
  return kinds.flatMap(kind => possibleDuplicatesSelector(state, { kind, line: null }));
}

function* mayCreditCome(during: PaymentDuring) {
  if ((yield* select(doubtfulCreditsSelector, during)).length === 0) return false;
  const isRead = yield* call(reloadSubscriptions);
  return !isRead || !(yield* select(doubtfulCreditsSelector, during)).every(hasOrderEnded);
}

/**
 * Before new money is paid: whose earlier payment may still come, or has been lost on its way, is asked whether to pay
 * once more.
 */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring) {
  const lost = payments.filter(isFor(during));
  if (lost.length > 0) {
    const text = `${notArrivedText(lost)} ${t('SelectPayment.notArrived.payAgain')}`;
    const isSure = yield* call(confirmRepeat, { title: t('SelectPayment.notArrived.title'), text });
    yield* noteTold(isFor(during));
    if (!isSure) return false;
    // Nobody is asked a second time about money that won't come.
    yield* endPayments(isFor(during));
    return true;
  }
  if (!payments.some(isUnconfirmed) && !(yield* mayCreditCome(during))) return true;
  const unconfirmed = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  if (!(yield* call(confirmRepeat, unconfirmed))) return false;
  yield* endPayments(({ state }) => state === 'undecided');
  return true;
}
