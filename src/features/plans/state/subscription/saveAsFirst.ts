import { call, select } from 'typed-redux-saga';

import { getPreferenceDeviceId } from '@/device/identity';
import { isSubscriptionActive, phoneLinesSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';

import type { saveAsFirstSubscription } from './actions';

/** The first line of the stored order is the current one at the next start, on any device. */
export function* saveAsFirstSubscriptionSaga({
  payload: { subscription },
}: ReturnType<typeof saveAsFirstSubscription>) {
  if (!isSubscriptionActive(subscription)) return;

  const lines = yield* select(phoneLinesSelector);
  const chosen = lines.filter(({ number }) => number === subscription.line.number);
  const others = lines.filter(line => !chosen.includes(line));
  try {
    const deviceId = yield* call(getPreferenceDeviceId);
    yield* call([velmora, 'changePhoneLinesPreferences'], [...chosen, ...others], deviceId);
  } catch {
    // The line is current all the same; only the next start won't know.
  }
}
