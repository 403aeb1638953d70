import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionSelector, fetchNextPlan } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { fetchNextPlanSuccess } from './actions';
import { fetchNextPlanSaga } from './fetchNextPlan';
import { nextPlanUuidSelector } from './selectors';

/** After a failure. Only the answer may have been lost, so the plan is told as uncancelled when it is still there. */
function* checkNextPlan() {
  responseCache.invalidate();
  const subscription = yield* select(currentSubscriptionSelector);
  if (subscription) yield* fetchNextPlanSaga(fetchNextPlan(subscription));
  const isLeft = Boolean(yield* select(nextPlanUuidSelector));
  if (isLeft) Toast.showError(t('Dashboard.PlanRenewer.notCancelled'));
  return !isLeft;
}

/** Gives whether no plan waits for the renewal any more. */
export function* cancelPlan() {
  const uuid = yield* select(nextPlanUuidSelector);
  if (!uuid) return true;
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
