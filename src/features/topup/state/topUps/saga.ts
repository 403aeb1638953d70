import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionOuidSelector, currentSubscriptionSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { onEvery, whileReading } from '@/services/store';

import { fetchAvailableTopUps, setAvailableTopUps, topUpUsages } from './actions';
import { topUpUsagesSaga } from './purchase';

export function* fetchTopUpsSaga() {
  yield* whileReading('fetchTopUps', function* () {
    const subscription = yield* select(currentSubscriptionSelector);
    if (!subscription) return;

    // Top-ups depend on the plan, so a line without one has none.
    const { plan, line, ouid } = subscription;
    const topUps = plan && line.number ? yield* call([velmora, 'getAvailableTopUps'], line.number) : {};
    // The customer may have gone on to another line meanwhile.
    if (ouid === (yield* select(currentSubscriptionOuidSelector))) yield* put(setAvailableTopUps(topUps, ouid));
  });
}

export function* topUpsSaga() {
  yield* onEvery(topUpUsages, topUpUsagesSaga);
  yield* onEvery(fetchAvailableTopUps, fetchTopUpsSaga);
}
