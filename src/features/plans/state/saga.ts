import { onEvery, onLatest } from '@/services/store';

import { fetchNextPlan } from './nextPlan/actions';
import { fetchNextPlanSaga } from './nextPlan/fetchNextPlan';
import { saveAsFirstSubscription } from './subscription/actions';
import { saveAsFirstSubscriptionSaga } from './subscription/saveAsFirst';

export function* subscriptionSaga() {
  yield* onLatest(fetchNextPlan, fetchNextPlanSaga);
  yield* onEvery(saveAsFirstSubscription, saveAsFirstSubscriptionSaga);
}
