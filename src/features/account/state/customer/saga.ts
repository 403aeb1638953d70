import { call, put } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading, whileReading, type ReadOptions } from '@/services/store';

import {
  fetchCustomer,
  fetchCustomerFailure,
  fetchCustomerRequest,
  fetchCustomerSuccess,
  fetchCustomerWallet,
  fetchCustomerWalletSuccess,
} from './actions';

function* readCustomer(onFailure?: (error: unknown) => void) {
  yield* put(fetchCustomerRequest());
  try {
    yield* put(fetchCustomerSuccess(yield* call([velmora, 'getCustomer'])));
    return true;
  } catch (error) {
    yield* put(fetchCustomerFailure(error));
    onFailure?.(error);
    return false;
  }
}

/** Shows its own failure, so its caller always goes on. Gives whether the customer was read. */
export function* fetchCustomerSaga() {
  return yield* whileLoading('fetchCustomer', () => readCustomer(HandleErrorService.showToastError));
}

/**
 * Leaves the rest of the customer's record alone: it may hold a scanned document. Shows its own failure unless it
 * is silent, and gives whether the wallet was read.
 */
export function* fetchCustomerWalletSaga({ silent }: ReadOptions = {}) {
  try {
    yield* whileReading('fetchCustomerWallet', function* () {
      const { wallet } = yield* call([velmora, 'getCustomer']);
      if (wallet) yield* put(fetchCustomerWalletSuccess(wallet));
    });
    return true;
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
    return false;
  }
}

export function* customerSaga() {
  yield* onEvery(fetchCustomer, () => readCustomer());
  yield* onEvery(fetchCustomerWallet, ({ payload }) => fetchCustomerWalletSaga(payload));
}
