/*
 * Connects the plan actions to the sagas that carry them out. The sagas of the catalogue and of
 * the new offer run first, in line with this generator; each has to return before the
 * registrations below are reached, so neither may wait for actions in a loop of its own.
 */
import { fetchNextPlan, touchPlanFrame } from '@/features/dashboard/state';
import { untilPageIsLeft } from '@/services/navigation';
import { onEvery, onLatest } from '@/services/store';

import { planSaga } from './catalog/saga';
import { newOfferSaga } from './newOffer/saga';
import { cancelPlan } from './nextPlan/cancelPlan';
import { fetchNextPlanSaga } from './nextPlan/fetchNextPlan';
import { cancelPlanRequest, changePlan, switchMode } from './subscription/actions';
import { changePlanSaga } from './subscription/changePlan';
import { switchModeSaga } from './subscription/switchMode';
import { touchPlanFrameSaga } from './subscription/touchPlanFrame';

export function* plansSaga() {
  yield* planSaga();
  yield* newOfferSaga();
  yield* onLatest(fetchNextPlan, fetchNextPlanSaga);
  yield* onEvery(switchMode, switchModeSaga);
  yield* onEvery(cancelPlanRequest, cancelPlan);
  yield* onEvery(changePlan, changePlanSaga);
  yield* onEvery(touchPlanFrame, () => untilPageIsLeft(touchPlanFrameSaga));
}
