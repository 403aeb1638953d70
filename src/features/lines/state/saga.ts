/*
 * Runs the sagas below in sequence: each must return before the next one starts.
 */
import { deliveryResourceSaga } from './deliveries/saga';
import { manageLinesSaga } from './manageLines/saga';
import { phoneLinesEditingSaga } from './phoneLinesEditing/saga';

export function* linesSaga() {
  yield* deliveryResourceSaga();
  yield* manageLinesSaga();
  yield* phoneLinesEditingSaga();
}
