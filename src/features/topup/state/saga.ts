import { internationalSaga } from './international';
import { topUpsSaga } from './topUps/saga';
import { voucherSaga } from './vouchers/saga';

export function* topupSaga() {
  yield* internationalSaga();
  yield* topUpsSaga();
  yield* voucherSaga();
}
