import { waitForNotice } from '@/services/turns';

import { dashboardDataSaga, type Read } from './dashboard/saga';
import { snackbarSelector } from './dashboard/selectors';
import { ordersSaga } from './orders/saga';
import { subscriptionsSaga } from './subscriptions/saga';
import { timelineSaga } from './timeline/saga';
import { usageSaga } from './usage/saga';

/** `phoneReads` are reads of other features. On a phone, the dashboard's load waits for them too. */
export function* dashboardSaga(phoneReads: readonly Read[]) {
  waitForNotice(state => snackbarSelector(state).visibility);
  yield* ordersSaga();
  yield* subscriptionsSaga();
  yield* dashboardDataSaga(phoneReads);
  yield* usageSaga();
  yield* timelineSaga();
}
