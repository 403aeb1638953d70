import { bonusesSaga } from './bonuses/saga';
import { loyaltyBalanceSaga } from './loyalty/saga';
import type { HeldOrders } from './signUpBonus/promotionCode';
import { promotionSaga } from './signUpBonus/saga';

/**
 * The platform checks a promotion code while it prices the order that the code is for. These orders belong to later
 * features, so their workers are passed in.
 */
export function* loyaltySaga(heldOrders: HeldOrders) {
  yield* bonusesSaga();
  yield* promotionSaga(heldOrders);
  yield* loyaltyBalanceSaga();
}
