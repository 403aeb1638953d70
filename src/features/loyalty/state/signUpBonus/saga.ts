import { call, put, select } from 'typed-redux-saga';

import { currentSubscriptionIdSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { onEvery, onLatest, whileLoading } from '@/services/store';

import {
  setActivePromotion,
  verifyActivePromotion,
  verifyBonuses,
  verifyGodfather,
  verifyPromotionCode,
} from './actions';
import { verifyPromotionCodeSaga } from './promotionCode';
import { verifyBonusesSaga, verifyGodfatherSaga } from './referral';

export function* verifyActivePromotionSaga() {
  const line = yield* select(currentSubscriptionIdSelector);
  if (line === null) return;

  yield* whileLoading('verifyActivePromotion', function* () {
    const products = yield* call([velmora, 'getSubscribedOccurrenceLimitedProducts'], line);
    // Otherwise one line's promotions would go into another line's order.
    if ((yield* select(currentSubscriptionIdSelector)) === line) yield* put(setActivePromotion(products));
  });
}

export function* promotionSaga() {
  // A late verdict on an earlier invitation must not replace that on the newest.
  yield* onLatest(verifyGodfather, verifyGodfatherSaga);
  yield* onLatest(verifyPromotionCode, verifyPromotionCodeSaga);
  yield* onEvery(verifyBonuses, verifyBonusesSaga);
  yield* onEvery(verifyActivePromotion, verifyActivePromotionSaga);
}
