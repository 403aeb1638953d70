import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';

import { fetchNextPlan } from './actions';
import { nextPlanUuidSelector } from './selectors';

export function* cancelPlan() {
  const uuid = yield* select(nextPlanUuidSelector);
  if (!uuid) return;
  try {
    yield* call([velmora, 'deleteSandBoxByUuid'], uuid);
  } catch (error) {
    // The card stays, which says that the change still waits.
    console.info('The upcoming plan was not cancelled', error);
    return;
  }
  const subscription = yield* select(currentSubscriptionSelector);
  if (subscription) yield* put(fetchNextPlan(subscription));
}
