import { call, put } from 'typed-redux-saga';

import { velmoraApi } from '@/platform';

import { onEvery } from '../store';
import { fetchEventsConfigFailure, fetchEventsConfigRequest, fetchEventsConfigSuccess } from './slice';
import { extractAppsFlyerActivated, extractEvents } from './uiConfig';

function* fetchEventsConfigSaga() {
  try {
    // If the platform refuses this request, the customer's session is still valid.
    const answer = yield* call(() => velmoraApi.getUiConfig({ bypassUnauthorizedRequestCheck: true }));
    yield* put(fetchEventsConfigSuccess(extractEvents(answer), extractAppsFlyerActivated(answer)));
  } catch {
    yield* put(fetchEventsConfigFailure());
  }
}

export function* eventsSaga() {
  yield* onEvery(fetchEventsConfigRequest, fetchEventsConfigSaga, { survivesReset: true });
}
