import { put, select } from 'typed-redux-saga';

import { mayOrderAgain } from '@/features/dashboard/state';
import { untilPageIsLeft } from '@/services/navigation';
import { whileLoading } from '@/services/store';

import { isInCredits } from '../gateway/bankPayments';
import { paymentAmountSelector, walletFormMethodSelector } from '../selectPayment/selectors';
import { checkAmount } from '../selectPayment/steps';
import { readWallet, settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { paymentBy } from './paymentBy';
import { mayPay } from './question';

function* mayTopUp() {
  const earlier = yield* settleBankPayments();
  // It may be the very money that she misses.
  if (earlier.some(isInCredits) && (yield* readWallet()) && (yield* tellArrived())) return false;
  return (yield* mayOrderAgain({ kind: 'credit', line: null })) && (yield* mayPay(earlier, 'creditWallet'));
}

/** Whoever leaves before the payment begins is asked nothing more, and pays nothing. */
export function* topUpWalletSaga() {
  const method = yield* select(walletFormMethodSelector);
  if (!method || !checkAmount(yield* select(paymentAmountSelector))) return;
  const isWanted = yield* whileLoading('checkOut', () => untilPageIsLeft(mayTopUp));
  if (isWanted) yield* put(yield* select(paymentBy, method));
}
