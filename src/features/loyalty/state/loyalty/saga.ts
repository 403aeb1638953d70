import { call, put } from 'typed-redux-saga';

import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading } from '@/services/store';

import { checkLoyaltyBalance, setLoyaltybalance } from './actions';

/** Shows its own failure, so other workers may call it among their reads. */
export function* checkLoyaltyBalanceSaga() {
  yield* whileLoading('checkLoyaltyBalance', function* () {
    try {
      yield* put(setLoyaltybalance(yield* call([velmora, 'getLoyaltyBalances'])));
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}

export function* loyaltySaga() {
  yield* onEvery(checkLoyaltyBalance, checkLoyaltyBalanceSaga);
}
