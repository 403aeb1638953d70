import { call, put, select } from 'typed-redux-saga';

import {
  currentSubscriptionIdSelector,
  fetchAllSuccess,
  hasActiveOrSuspendedSubscriptions,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { velmora } from '@/platform';
import { onEvery, onLatest, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import {
  setActivePromotion,
  setGodfatherExternalId,
  setGodfatherValidity,
  verifyActivePromotion,
  verifyBonuses,
  verifyGodfather,
  verifyPromotionCode,
} from './actions';
import { verifyPromotionCodeSaga, type HeldOrders } from './promotionCode';
import { forgetRefusedInvitationSaga, openInvitationSaga, verifyBonusesSaga } from './referral';
import { acceptedInvitationSelector } from './selectors';

function* verifyActivePromotionSaga() {
  const line = yield* select(currentSubscriptionIdSelector);
  if (line === null) return;

  yield* whileLoading('verifyActivePromotion', function* () {
    const products = yield* call([velmora, 'getSubscribedOccurrenceLimitedProducts'], line);
    // Otherwise one line's promotions would go into another line's order.
    if ((yield* select(currentSubscriptionIdSelector)) === line) yield* put(setActivePromotion(products));
  });
}

/** An invitation is for a first line. Whoever signs in after accepting one may have a line already. */
function* dropInvitationOfLineHolder() {
  if (!(yield* select(acceptedInvitationSelector)) || !(yield* select(hasActiveOrSuspendedSubscriptions))) return;
  yield* put(setGodfatherExternalId(null));
  Toast.showMessage(t('SignUp.FriendInvitation.hasLine'));
}

export function* promotionSaga(heldOrders: HeldOrders) {
  // A late verdict on an earlier invitation must not replace that on the newest.
  yield* onLatest(verifyGodfather, openInvitationSaga);
  yield* onEvery(setGodfatherValidity, forgetRefusedInvitationSaga);
  yield* onLatest(verifyPromotionCode, action => verifyPromotionCodeSaga(heldOrders, action));
  yield* onEvery(fetchAllSuccess, dropInvitationOfLineHolder);
  yield* onEvery(verifyBonuses, verifyBonusesSaga);
  yield* onEvery(verifyActivePromotion, verifyActivePromotionSaga);
}
