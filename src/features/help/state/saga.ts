import { helpCenterSaga } from './helpCenter/saga';
import { notificationSaga } from './notifications/saga';

export function* helpSaga() {
  yield* notificationSaga();
  yield* helpCenterSaga();
}
