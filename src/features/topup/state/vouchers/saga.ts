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

/** Reads the codes that planned changes of plan need at the renewal. If one is used before, its change is lost. */
async function readPromisedCodes() {
  const waiting = await velmora.api.fetchSandBoxes();
  const items = waiting.flatMap(({ productOrder }) => productOrder?.orderItems ?? []);
  return items.flatMap(({ product }) => product.characteristics?.VOUCHER_EXTERNAL_ID ?? []);
}

function* fetchAllAvailableVouchersSaga({ payload }: ReturnType<typeof fetchAllAvailableVouchers>) {
  yield* whileLoading('getAllVouchers', function* () {
    const [takenVoucherProducts, promised] = yield* call(() => Promise.all([readTakenVouchers(), readPromisedCodes()]));
    const vouchers = yield* call([velmora, 'fetchAvailableVouchers'], {
      orderAmount: payload.amount,
      orderCategory: payload.category,
      subscriptionExternalId: payload.productSerialNumber,
      offeringNames: payload.productOfferingNames,
      takenVoucherProducts,
    });
    yield* put(setAllAvailableVouchers(vouchers.filter(({ externalId }) => !promised.includes(externalId))));
  });
}

export function* voucherSaga() {
  // `onLatest`, because a late answer would list the vouchers of an earlier order.
  yield* onLatest(fetchAllAvailableVouchers, fetchAllAvailableVouchersSaga);
}
