import { call, delay, put, race } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { setError } from '@/services/loadingStatus';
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
      // The rest of the customer is also read without it.
      if (!wallet) throw new Error('unableToJoinServer');
      yield* put(fetchCustomerWalletSuccess(wallet));
    });
    return true;
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
    return false;
  }
}

/** In milliseconds. */
const LONGEST_READ = 10_000;

/**
 * For whoever is about to tell that an order has failed, and what is in the credits again. That waits for no slow answer:
 * such a read counts as failed.
 */
export function* readReturnedCredits() {
  const { isLate } = yield* race({
    isRead: call(fetchCustomerWalletSaga, { silent: true }),
    isLate: delay(LONGEST_READ),
  });
  if (isLate) yield* put(setError('fetchCustomerWallet', { type: 'FAILED' }));
}

export function* customerSaga() {
  yield* onEvery(fetchCustomer, () => readCustomer());
  yield* onEvery(fetchCustomerWallet, ({ payload }) => fetchCustomerWalletSaga(payload));
}
