import { call, put } from 'typed-redux-saga';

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
} from './actions';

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

/** Shows nothing of a failure: whoever runs it gets the error. */
export function* fetchAllPlansSaga() {
  yield* put(fetchAllPlansRequest());
  try {
    yield* put(fetchAllPlansSuccess(yield* call([velmora, 'getAllPlans'])));
    return undefined;
  } catch (error) {
    yield* put(fetchAllPlansFailure(error));
    return { error };
  }
}

export function* planSaga() {
  yield* onEvery(fetchAvailableOptions, fetchAvailableOptionsSaga);
  yield* onEvery(fetchAllPlans, fetchAllPlansSaga);
}
