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

/** The codes that changes of plan will use at the renewal. Spent before, they would take the change along. */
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
  // A late answer would list the vouchers of another order.
  yield* onLatest(fetchAllAvailableVouchers, fetchAllAvailableVouchersSaga);
}
