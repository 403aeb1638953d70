import { fork } from 'typed-redux-saga';

import { paymentSaga } from '@/features/payments/state';

/** The one table of the workers of registration, ordering and activation. */
export function* signUpSaga() {
  yield* fork(paymentSaga);
}
