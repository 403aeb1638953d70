import { call, put, select } from 'typed-redux-saga';

import { refreshAfterOrder } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, onLatest, whileLoading, whileReading, type ReadOptions } from '@/services/store';

import {
  checkLoyaltyBalance,
  fetchLoyaltyUsageFailure,
  fetchLoyaltyUsageSuccess,
  setLoyaltybalance,
  setLoyaltySubscription,
} from './actions';
import { loyaltyCurrentSubscriptionOuidSelector } from './selectors';

/**
 * Reads the points and stamps. It shows a failure itself, or nothing if `silent`, so other workers can call it without
 * a `try`.
 */
export function* checkLoyaltyBalanceSaga({ silent }: ReadOptions = {}) {
  try {
    yield* whileReading('checkLoyaltyBalance', function* () {
      yield* put(setLoyaltybalance(yield* call([velmora, 'getLoyaltyBalances'])));
    });
  } catch (error) {
    if (!silent) HandleErrorService.showToastError(error);
  }
}

const fetchLoyaltyUsageRequest = (number: string) =>
  velmora.getUsages(number).then(fetchLoyaltyUsageSuccess, fetchLoyaltyUsageFailure);

/**
 * Reads the usage of the reward line. A failure shows no message and doesn't stop a claim: the platform then decides.
 */
export function* setRewardLineUsage({ payload: { subscription } }: ReturnType<typeof setLoyaltySubscription>) {
  const number = subscription?.line.number;
  if (!number) return;

  yield* whileLoading('setRewardLineUsage', function* () {
    const outcome = yield* call(fetchLoyaltyUsageRequest, number);
    // By now the dashboard may have changed the reward line.
    if (subscription.ouid === (yield* select(loyaltyCurrentSubscriptionOuidSelector))) yield* put(outcome);
  });
}

export function* loyaltyBalanceSaga() {
  yield* onEvery(checkLoyaltyBalance, ({ payload }) => checkLoyaltyBalanceSaga(payload));
  yield* onEvery(refreshAfterOrder, () => checkLoyaltyBalanceSaga({ silent: true }));
  yield* onLatest(setLoyaltySubscription, setRewardLineUsage);
}
