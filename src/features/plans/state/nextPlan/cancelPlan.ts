import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector, fetchNextPlan } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { fetchNextPlanSuccess } from './actions';
import { fetchNextPlanSaga } from './fetchNextPlan';
import { isNextPlanKnownSelector, nextPlanUuidSelector } from './selectors';

/** After a failure. Only the answer may have been lost, so the plan is told as uncancelled when it is still there. */
function* checkNextPlan() {
  responseCache.invalidate();
  const subscription = yield* select(currentSubscriptionSelector);
  if (subscription) yield* fetchNextPlanSaga(fetchNextPlan(subscription));
  const isLeft = Boolean(yield* select(nextPlanUuidSelector));
  const isGone = !isLeft && (yield* select(isNextPlanKnownSelector));
  if (!isGone) Toast.showError(t(isLeft ? 'Dashboard.PlanRenewer.notCancelled' : 'error.unreadable'));
  return isGone;
}

/** Gives whether no plan waits for the renewal any more. One that the customer hasn't seen yet stays. */
export function* cancelPlan() {
  const uuid = yield* select(nextPlanUuidSelector);
  if (!uuid) return (yield* select(isNextPlanKnownSelector)) || (yield* checkNextPlan());
  return yield* whileLoading('cancelPlan', function* () {
    try {
      yield* call([velmora, 'deleteSandBoxByUuid'], uuid);
      // The customer may have gone on to another line meanwhile.
      if ((yield* select(nextPlanUuidSelector)) === uuid) yield* put(fetchNextPlanSuccess(null));
      return true;
    } catch (error) {
      console.info('The upcoming plan was not cancelled', error);
      return yield* checkNextPlan();
    }
  });
}
