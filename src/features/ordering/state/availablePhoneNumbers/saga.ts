import { call, delay, put, select } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { velmora } from '@/platform';
import { onLatest, whileReading } from '@/services/store';

import {
  deleteCurrentShownPhoneNumbers,
  fetchAvailablePhoneNumbers,
  showNewPhoneNumbers,
  storePhoneNumbers,
} from './actions';
import { NUMBERS_PER_PAGE } from './reducer';
import { storedPhoneNumbersCountSelector } from './selectors';

/** Milliseconds in which Android removes the old wheel before the new one appears. */
const ANDROID_PAUSE = 100;

function* getAvailablePhoneNumbersSaga({ payload }: ReturnType<typeof fetchAvailablePhoneNumbers>) {
  const digits = payload.preferredPhoneNumbers || undefined;
  yield* whileReading('getAvailablePhoneNumbers', function* () {
    yield* put(deleteCurrentShownPhoneNumbers());
    if (digits || (yield* select(storedPhoneNumbersCountSelector)) < NUMBERS_PER_PAGE) {
      yield* put(storePhoneNumbers(yield* call([velmora, 'getAvailablePhoneNumbers'], digits)));
    } else if (platform.os === 'android') {
      yield* delay(ANDROID_PAUSE);
    }
    yield* put(showNewPhoneNumbers());
  });
}

export function* availablePhoneNumbersSaga() {
  yield* onLatest(fetchAvailablePhoneNumbers, getAvailablePhoneNumbersSaga);
}
