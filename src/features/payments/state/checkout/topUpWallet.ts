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

/**
 * Returns whether the customer still needs to pay. Not if she has just read that an earlier payment has arrived, which
 * may be the very money that she wanted to add. If the wallet can't be read, she mustn't pay either.
 */
function* isMoneyStillNeeded(payments: readonly BankPayment[]) {
  return !payments.some(isInCredits) || ((yield* readWallet()) && !(yield* tellArrived()));
}

function* mayTopUp() {
  const earlier = yield* settleBankPayments();
  if (!(yield* isMoneyStillNeeded(earlier))) return false;
  if (!(yield* mayOrderAgain({ kind: 'credit', line: null }))) return false;
  if (!(yield* mayPay(earlier, 'creditWallet'))) return false;
  // An earlier payment may have arrived while she read the question.
  return yield* isMoneyStillNeeded(yield* settleBankPayments(isUnconfirmed));
}

/** If the customer leaves the page before the payment begins, she gets no more questions and pays nothing. */
export function* topUpWalletSaga() {
  const method = yield* select(walletFormMethodSelector);
  if (!method || !checkAmount(yield* select(paymentAmountSelector))) return;
  const isWanted = yield* whileLoading('checkOut', () => untilPageIsLeft(mayTopUp));
  if (isWanted) yield* put(yield* select(paymentBy, method));
}
