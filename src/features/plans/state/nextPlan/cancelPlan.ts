import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector, fetchNextPlan } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { fetchNextPlanSuccess } from './actions';
import { fetchNextPlanSaga } from './fetchNextPlan';
import { isNextPlanKnownSelector, nextPlanUuidSelector } from './selectors';

/**
 * Reads the booked plan again after a failed cancellation, as only the answer may have been lost. Returns true if the
 * plan is gone. Otherwise the customer gets a message.
 */
function* checkNextPlan() {
  responseCache.invalidate();
  const subscription = yield* select(currentSubscriptionSelector);
  if (subscription) yield* fetchNextPlanSaga(fetchNextPlan(subscription));
  const isLeft = Boolean(yield* select(nextPlanUuidSelector));
  const isGone = !isLeft && (yield* select(isNextPlanKnownSelector));
  if (!isGone) Toast.showError(t(isLeft ? 'Dashboard.PlanRenewer.notCancelled' : 'error.unreadable'));
  return isGone;
}

/**
 * Cancels the plan that is booked for the renewal, and returns whether none is booked any more. If the app reads the
 * booked plan only now, it stays, as the customer hasn't seen it yet.
 */
export function* cancelPlan() {
  const uuid = yield* select(nextPlanUuidSelector);
  if (!uuid) return (yield* select(isNextPlanKnownSelector)) || (yield* checkNextPlan());
  return yield* whileLoading('cancelPlan', function* () {
    try {
      yield* call([velmora, 'deleteSandBoxByUuid'], uuid);
      // By now the customer may be looking at another line.
      if ((yield* select(nextPlanUuidSelector)) === uuid) yield* put(fetchNextPlanSuccess(null));
      return true;
    } catch (error) {
      console.info('The upcoming plan was not cancelled', error);
      return yield* checkNextPlan();
    }
  });
}
