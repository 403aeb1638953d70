import { put } from 'typed-redux-saga';

import { fetchCustomerWalletSaga } from '@/features/account/state';
import { activateSimSaga } from '@/features/activation/state';
import { confirmPlan } from '@/features/ordering/state';
import { changePlan, updateChangePlanDate } from '@/features/plans/state';
import { buyRoamingPackage, purchasePowerPass, topUp } from '@/features/topup/state';
import { setLoading } from '@/services/loadingStatus';
import { pop } from '@/services/navigation';

import type { PurchaseDuring } from '../selectPayment/types';

const topUpPurchases = { topUp, powerpass: purchasePowerPass, roaming: buyRoamingPackage };

/** Makes the purchase that has been paid for. Call it while the payment's key is still set: the purchase takes over. */
export function* triggerNextAction(during: PurchaseDuring) {
  switch (during) {
    case 'activation': {
      const { error } = yield* activateSimSaga();
      if (!error) return;
      yield* fetchCustomerWalletSaga();
      return pop(2);
    }
    case 'orderSim':
      yield* put(confirmPlan());
      return;
    case 'turnBackOn':
      yield* put(updateChangePlanDate(null));
      yield* put(changePlan(true));
      return;
    default:
      // The purchase clears this key, however it ends.
      yield* put(setLoading('topUpConfirmation', true));
      yield* put(topUpPurchases[during]());
  }
}
