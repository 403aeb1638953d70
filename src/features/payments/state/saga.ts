import { fork } from 'typed-redux-saga';

import { onEvery } from '@/services/store';

import { fetchPayments, getEmailStatement } from './payment/actions';
import { fetchPaymentsSaga } from './payment/saga';
import { triggerEmailStatementSaga } from './payment/statement';
import { paymentMeansSaga } from './paymentMeans/saga';

export function* paymentSaga() {
  yield* onEvery(fetchPayments, fetchPaymentsSaga);
  yield* onEvery(getEmailStatement, triggerEmailStatementSaga);
  yield* fork(paymentMeansSaga);
}
