import { bonusesSaga } from './bonuses/saga';
import { loyaltyBalanceSaga } from './loyalty/saga';
import type { HeldOrders } from './signUpBonus/promotionCode';
import { promotionSaga } from './signUpBonus/saga';

/** A code is checked by the order of the purchase for which it is meant, so the later features bring theirs. */
export function* loyaltySaga(heldOrders: HeldOrders) {
  yield* bonusesSaga();
  yield* promotionSaga(heldOrders);
  yield* loyaltyBalanceSaga();
}
