import { put, select } from 'typed-redux-saga';

import { isSubscriptionActive } from '@/features/dashboard/state';
import { editedLinesSelector, fetchPhoneLinesSuccess, updatePhoneLines } from '@/features/lines/state';

import type { saveAsFirstSubscription } from './actions';

/** The first line of the stored order is the current one at the next start, on any device. */
export function* saveAsFirstSubscriptionSaga({
  payload: { subscription },
}: ReturnType<typeof saveAsFirstSubscription>) {
  if (!isSubscriptionActive(subscription)) return;

  const lines = yield* select(editedLinesSelector);
  const chosen = lines.filter(({ number }) => number === subscription.line.number);
  yield* put(fetchPhoneLinesSuccess([...chosen, ...lines.filter(line => !chosen.includes(line))]));
  yield* put(updatePhoneLines());
}
