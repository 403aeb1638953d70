import { call, put } from 'typed-redux-saga';

import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { whileLoading } from '@/services/store';

/** Leaves the rest of the customer's record alone: it may hold a scanned document. Shows its own failure. */
export function* fetchCustomerWalletSaga() {
  yield* whileLoading('fetchCustomerWallet', function* () {
    try {
      const { wallet } = yield* call([velmora, 'getCustomer']);
      if (wallet) yield* put(fetchCustomerWalletSuccess(wallet));
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}
