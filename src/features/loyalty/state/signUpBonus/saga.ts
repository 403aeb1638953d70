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
    // By now another line may be current, and its order must not get these promotions.
    if ((yield* select(currentSubscriptionIdSelector)) === line) yield* put(setActivePromotion(products));
  });
}

/**
 * Drops the accepted invitation if the customer has a line, as invitations are only for a first line. She may have
 * accepted it before she signed in.
 */
function* dropInvitationOfLineHolder() {
  if (!(yield* select(acceptedInvitationSelector)) || !(yield* select(hasActiveOrSuspendedSubscriptions))) return;
  yield* put(setGodfatherExternalId(null));
  Toast.showMessage(t('SignUp.FriendInvitation.hasLine'));
}

export function* promotionSaga(heldOrders: HeldOrders) {
  // A late verdict on an earlier invitation must not replace the verdict on the newest.
  yield* onLatest(verifyGodfather, openInvitationSaga);
  yield* onEvery(setGodfatherValidity, forgetRefusedInvitationSaga);
  yield* onLatest(verifyPromotionCode, action => verifyPromotionCodeSaga(heldOrders, action));
  yield* onEvery(fetchAllSuccess, dropInvitationOfLineHolder);
  yield* onEvery(verifyBonuses, verifyBonusesSaga);
  yield* onEvery(verifyActivePromotion, verifyActivePromotionSaga);
}
