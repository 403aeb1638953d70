/*
 * Reads options and plans from the platform and passes the result to the reducers as actions. A
 * normal read puts its Request, then Success or Failure; the read ahead puts nothing but a
 * Success.
 */
import { call, put, select } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading } from '@/services/store';

import {
  fetchAllPlans,
  fetchAllPlansFailure,
  fetchAllPlansRequest,
  fetchAllPlansSuccess,
  fetchAvailableOptions,
  fetchAvailableOptionsFailure,
  fetchAvailableOptionsRequest,
  fetchAvailableOptionsSuccess,
  readAvailableOptionsAhead,
} from './actions';
import { hasAvailableOptionsSelector } from './selectors';

export function* fetchAvailableOptionsSaga() {
  yield* whileLoading('fetchAvailableOptions', function* () {
    yield* put(fetchAvailableOptionsRequest());
    try {
      const options = yield* call([velmora, 'getAvailableOptions']);
      yield* put(fetchAvailableOptionsSuccess(options));
    } catch (error) {
      yield* put(fetchAvailableOptionsFailure(error));
      HandleErrorService.showToastError(error);
    }
  });
}

function* readAvailableOptionsAheadSaga() {
  // Options already in the store make a second request needless. This also holds after a failed
  // reload, which keeps the old ones.
  if (yield* select(hasAvailableOptionsSelector)) return;
  try {
    yield* put(fetchAvailableOptionsSuccess(yield* call([velmora, 'getAvailableOptions'])));
  } catch {
    // The page that needs the options reads them again.
  }
}

/** Returns the error to its caller, and shows no message itself. */
export function* fetchAllPlansSaga() {
  yield* put(fetchAllPlansRequest());
  try {
    yield* put(fetchAllPlansSuccess(yield* call([velmora, 'getAllPlans'])));
    return undefined;
  } catch (error) {
    yield* put(fetchAllPlansFailure(error));
    // The object is truthy whatever was thrown, even undefined, so `initStateWithOffer` can tell a
    // failure with a plain `if`.
    return { error };
  }
}

export function* planSaga() {
  yield* onEvery(fetchAvailableOptions, fetchAvailableOptionsSaga);
  yield* onEvery(readAvailableOptionsAhead, readAvailableOptionsAheadSaga);
  yield* onEvery(fetchAllPlans, fetchAllPlansSaga);
}
