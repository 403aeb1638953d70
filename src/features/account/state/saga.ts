import { sessionSaga } from './auth/signOut';
import { customerSaga } from './customer/saga';
import { passwordsSaga } from './passwords/saga';

export function* accountSaga() {
  yield* sessionSaga();
  yield* customerSaga();
  yield* passwordsSaga();
}
