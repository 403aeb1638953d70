import { call, put } from 'typed-redux-saga';

import { velmora, type Product } from '@/platform';
import { onLatest, whileLoading } from '@/services/store';

import { fetchAllAvailableVouchers, setAllAvailableVouchers } from './actions';

const usesUpItsVoucher = ({ status, characteristics }: Product) =>
  status !== 'CANCELLED' && String(characteristics?.MAX_OCCURRENCE_NUMBER) !== '0';

async function readTakenVouchers() {
  const offering = (await velmora.api.fetchProductOfferings()).find(({ name }) => name === 'PVOUCHER');
  if (!offering) throw new Error('The catalogue has no vouchers');
  return (await velmora.api.fetchProductsByProductOfferingOuid(offering.ouid)).filter(usesUpItsVoucher);
}

function* fetchAllAvailableVouchersSaga({ payload }: ReturnType<typeof fetchAllAvailableVouchers>) {
  yield* whileLoading('getAllVouchers', function* () {
    const takenVoucherProducts = yield* call(readTakenVouchers);
    const vouchers = yield* call([velmora, 'fetchAvailableVouchers'], {
      orderAmount: payload.amount,
      orderCategory: payload.category,
      subscriptionExternalId: payload.productSerialNumber,
      offeringNames: payload.productOfferingNames,
      takenVoucherProducts,
    });
    yield* put(setAllAvailableVouchers(vouchers));
  });
}

export function* voucherSaga() {
  // A late answer would list the vouchers of another order.
  yield* onLatest(fetchAllAvailableVouchers, fetchAllAvailableVouchersSaga);
}
