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

/** Reads the customer and returns whether that worked. It shows a failure itself, so the caller can go on. */
export function* fetchCustomerSaga() {
  return yield* whileLoading('fetchCustomer', () => readCustomer(HandleErrorService.showToastError));
}

/**
 * Reads the wallet and returns whether that worked. The rest of the customer's record stays as it is, as it may hold a
 * scanned document. A failure shows a message, unless `silent` is set.
 */
export function* fetchCustomerWalletSaga({ silent }: ReadOptions = {}) {
  try {
    yield* whileReading('fetchCustomerWallet', function* () {
      const { wallet } = yield* call([velmora, 'getCustomer'], { needsWallet: true });
      // `getCustomer` also succeeds if only the wallet can't be read.
      if (!wallet) throw new Error('unableToJoinServer');
      yield* put(fetchCustomerWalletSuccess(wallet));
    });
    return true;
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
    return false;
  }
}

/** How long the customer waits for her balance before she reads that an order has failed, in milliseconds. */
const LONGEST_READ = 10_000;

/**
 * Reads the wallet after a failed order, as the failure message names the balance. A slow read counts as failed, so
 * that the message comes in time.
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
