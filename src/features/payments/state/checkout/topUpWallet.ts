import { put, select } from 'typed-redux-saga';

import { mayOrderAgain } from '@/features/dashboard/state';
import { untilPageIsLeft } from '@/services/navigation';
import { whileLoading } from '@/services/store';

import { isInCredits, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import { paymentAmountSelector, walletFormMethodSelector } from '../selectPayment/selectors';
import { checkAmount } from '../selectPayment/steps';
import { readWallet, settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { paymentBy } from './paymentBy';
import { mayPay } from './question';

/** Not when she has just read that one of them has come, or can't be told: it may be the very money that she misses. */
function* mayMissMoney(payments: readonly BankPayment[]) {
  return !payments.some(isInCredits) || ((yield* readWallet()) && !(yield* tellArrived()));
}

function* mayTopUp() {
  const earlier = yield* settleBankPayments();
  if (!(yield* mayMissMoney(earlier))) return false;
  if (!(yield* mayOrderAgain({ kind: 'credit', line: null }))) return false;
  if (!(yield* mayPay(earlier, 'creditWallet'))) return false;
  // It may have come while she read the question.
  return yield* mayMissMoney(yield* settleBankPayments(isUnconfirmed));
}

/** Whoever leaves before the payment begins is asked nothing more, and pays nothing. */
export function* topUpWalletSaga() {
  const method = yield* select(walletFormMethodSelector);
  if (!method || !checkAmount(yield* select(paymentAmountSelector))) return;
  const isWanted = yield* whileLoading('checkOut', () => untilPageIsLeft(mayTopUp));
  if (isWanted) yield* put(yield* select(paymentBy, method));
}
