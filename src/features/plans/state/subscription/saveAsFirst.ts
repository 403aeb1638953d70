import { call, put, select } from 'typed-redux-saga';

import { getPreferenceDeviceId } from '@/device/phone/identity';
import { isSubscriptionActive } from '@/features/dashboard/state';
import { editedLinesSelector, fetchPhoneLinesSuccess } from '@/features/lines/state';
import { velmora } from '@/platform';

import type { saveAsFirstSubscription } from './actions';

/** The first line of the stored order is the current one at the next start, on any device. */
export function* saveAsFirstSubscriptionSaga({
  payload: { subscription },
}: ReturnType<typeof saveAsFirstSubscription>) {
  if (!isSubscriptionActive(subscription)) return;

  const lines = yield* select(editedLinesSelector);
  const chosen = lines.filter(({ number }) => number === subscription.line.number);
  const ordered = [...chosen, ...lines.filter(line => !chosen.includes(line))];
  // A rename saves the order too, and must not bring the old one back.
  yield* put(fetchPhoneLinesSuccess(ordered));
  try {
    const deviceId = yield* call(getPreferenceDeviceId);
    yield* call([velmora, 'changePhoneLinesPreferences'], ordered, deviceId);
  } catch {
    // The line is current all the same; only the next start won't know.
  }
}
