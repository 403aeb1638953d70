import { call, put } from 'typed-redux-saga';

import {
  fetchCustomer,
  fetchCustomerFailure,
  fetchCustomerRequest,
  fetchCustomerSuccess,
} from '@/features/account/state';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading } from '@/services/store';

function* readCustomer(onFailure?: (error: unknown) => void) {
  yield* put(fetchCustomerRequest());
  try {
    yield* put(fetchCustomerSuccess(yield* call([velmora, 'getCustomer'])));
  } catch (error) {
    yield* put(fetchCustomerFailure(error));
    onFailure?.(error);
  }
}

/** Shows its own failure, so its caller always goes on. */
export function* fetchCustomerSaga() {
  yield* whileLoading('fetchCustomer', () => readCustomer(HandleErrorService.showToastError));
}

export function* customerSaga() {
  yield* onEvery(fetchCustomer, () => readCustomer());
}
