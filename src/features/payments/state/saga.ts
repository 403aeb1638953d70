import { refreshAfterOrder } from '@/features/dashboard/state';
import { onEvery } from '@/services/store';

import { paymentStartsSaga } from './checkout/saga';
import { fetchPayments, getEmailStatement } from './payment/actions';
import { fetchPaymentsSaga } from './payment/saga';
import { triggerEmailStatementSaga } from './payment/statement';
import { paymentMeansSaga } from './paymentMeans/saga';
import { walletSaga } from './wallet/saga';

export function* paymentsSaga() {
  yield* onEvery(fetchPayments, fetchPaymentsSaga);
  yield* onEvery(refreshAfterOrder, () => fetchPaymentsSaga({ silent: true }));
  yield* onEvery(getEmailStatement, triggerEmailStatementSaga);
  yield* paymentMeansSaga();
  yield* paymentStartsSaga();
  yield* walletSaga();
}
