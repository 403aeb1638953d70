import { put, select } from 'typed-redux-saga';

import { mayOrderAgain } from '@/features/dashboard/state';
import { pageInFront } from '@/services/navigation';
import { whileLoading } from '@/services/store';

import { checkAmount } from '../selectPayment/guards';
import { paymentAmountSelector, walletFormMethodSelector } from '../selectPayment/selectors';
import { settleBankPayments, tellArrived } from '../wallet/settleBankPayments';
import { paymentBy } from './paymentBy';
import { mayPay } from './question';

export function* topUpWalletSaga() {
  const page = pageInFront();
  const method = yield* select(walletFormMethodSelector);
  const amount = yield* select(paymentAmountSelector);
  if (!method || !checkAmount(amount)) return;
  const earlier = yield* settleBankPayments();
  if (yield* tellArrived(earlier.filter(({ state }) => state === 'credited'))) return;
  const isWanted = yield* whileLoading('checkOut', function* () {
    return (yield* mayOrderAgain({ kind: 'credit', line: null })) && (yield* mayPay(earlier, 'creditWallet'));
  });
  // Whoever has left before the payment began pays nothing.
  if (isWanted && !page.isLeft()) yield* put(yield* select(paymentBy, method));
}
