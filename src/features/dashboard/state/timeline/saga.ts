/*
 * Reads the timeline, or the detail of one entry, from the platform and puts the answer into the
 * store. A failed list read puts no failure action and shows a toast unless the request was
 * silent. A failed detail read puts a failure action, so its error reaches the store and no toast
 * is shown here.
 */
import { call, put } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileReading } from '@/services/store';

import {
  fetchTimeline,
  fetchTimelineDetail,
  fetchTimelineDetailFailure,
  fetchTimelineDetailSuccess,
  fetchTimelineSuccess,
} from './actions';

function* fetchTimelineSaga({ payload: { silent } }: ReturnType<typeof fetchTimeline>) {
  try {
    yield* whileReading('fetchTimeline', function* () {
      yield* put(fetchTimelineSuccess(yield* call([velmora, 'getTimeline'])));
    });
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
  }
}

function* fetchTimelineDetailSaga({ ouid }: ReturnType<typeof fetchTimelineDetail>) {
  try {
    yield* put(fetchTimelineDetailSuccess(ouid, yield* call([velmora, 'getTimelineDetail'], ouid)));
  } catch (error) {
    yield* put(fetchTimelineDetailFailure(error));
  }
}

export function* timelineSaga() {
  yield* onEvery(fetchTimeline, fetchTimelineSaga);
  yield* onEvery(fetchTimelineDetail, fetchTimelineDetailSaga);
}
