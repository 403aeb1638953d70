import { call, put } from 'typed-redux-saga';

import { velmoraApi } from '@/platform';

import { onEvery } from '../store';
import { fetchEventsConfigFailure, fetchEventsConfigRequest, fetchEventsConfigSuccess } from './slice';
import { extractAppsFlyerActivated, extractEvents } from './uiConfig';

function* fetchEventsConfigSaga() {
  try {
    // A refusal of this request says nothing about the customer's session.
    const answer = yield* call(() => velmoraApi.getUiConfig({ bypassUnauthorizedRequestCheck: true }));
    yield* put(fetchEventsConfigSuccess(extractEvents(answer), extractAppsFlyerActivated(answer)));
  } catch {
    yield* put(fetchEventsConfigFailure());
  }
}

export function* eventsSaga() {
  yield* onEvery(fetchEventsConfigRequest, fetchEventsConfigSaga, { survivesReset: true });
}
