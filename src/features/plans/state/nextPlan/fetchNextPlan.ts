/*
 * Reads the booked plan of one line, and drops the outcome if the customer has moved to another
 * line meanwhile.
 */
import { call, put, select } from 'typed-redux-saga';

import type { fetchNextPlan } from '@/features/dashboard/state';
import { checkSubscriptionBonuses } from '@/features/loyalty/state';
import { velmora } from '@/platform';

import { isCurrentSubscriptionSelector } from '../subscription/selectors';
import { fetchNextPlanFailure, fetchNextPlanRequest, fetchNextPlanSuccess } from './actions';

export function* fetchNextPlanSaga({ payload: { subscription } }: ReturnType<typeof fetchNextPlan>) {
  yield* put(fetchNextPlanRequest());
  // Turns a rejection into an action instead of a throw, so a late error is dropped by the same
  // check as a late answer.
  const outcome = yield* call(() =>
    velmora.getNextPlan(subscription.id).then(fetchNextPlanSuccess, fetchNextPlanFailure),
  );
  // By now the customer may be looking at another line.
  if (!(yield* select(isCurrentSubscriptionSelector, subscription))) return;

  const options = fetchNextPlanSuccess.match(outcome) ? outcome.nextPlan?.options : undefined;
  if (options?.length) yield* put(checkSubscriptionBonuses(options.map(({ ouid }) => ouid)));
  yield* put(outcome);
}
