import { onEvery, onLatest } from '@/services/store';

import { fetchNextPlan } from './nextPlan/actions';
import { cancelPlan } from './nextPlan/cancelPlan';
import { fetchNextPlanSaga } from './nextPlan/fetchNextPlan';
import { cancelPlanRequest, changePlan, saveAsFirstSubscription, switchMode } from './subscription/actions';
import { changePlanSaga } from './subscription/changePlan';
import { saveAsFirstSubscriptionSaga } from './subscription/saveAsFirst';
import { switchModeSaga } from './subscription/switchMode';

export function* subscriptionSaga() {
  yield* onLatest(fetchNextPlan, fetchNextPlanSaga);
  yield* onEvery(switchMode, switchModeSaga);
  yield* onEvery(cancelPlanRequest, cancelPlan);
  yield* onEvery(changePlan, changePlanSaga);
  yield* onEvery(saveAsFirstSubscription, saveAsFirstSubscriptionSaga);
}
