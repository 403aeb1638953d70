import { call, put, select } from 'typed-redux-saga';

import { customerOuidSelector } from '@/features/account/state';
import { currentSubscriptionPhoneNumberSelector, currentSubscriptionSelector } from '@/features/dashboard/state';
import { velmora, type LineReference, type OrderAnswer } from '@/platform';
import { setError, type OperationKey } from '@/services/loadingStatus';
import { navigate, type RouteName } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import type { ErrorMapForOrderState } from '../productOrderPolling/outcome';
import { triggerProductOrderPolling } from '../productOrderPolling/saga';
import { unsuspendLine } from './actions';

type LineOrder = (line: LineReference) => Promise<OrderAnswer>;

/** An operation is loading under the name of its result page. */
type ResultRoute = RouteName & OperationKey;

/** Gives the uuid of the accepted order. */
function* submitForCurrentLine(order: LineOrder) {
  const customerOuid = yield* select(customerOuidSelector);
  const line = yield* select(currentSubscriptionSelector);
  if (!customerOuid || !line) throw new Error('No current line');

  const answer = yield* call(order, {
    customerOuid,
    billingAccountOuid: line.billingAccountOuid,
    subscriptionOuid: line.ouid,
  });
  if (!answer?.errorCodeList) throw new Error('No response or errorCodeList');
  if (answer.status !== 'VALIDATED' || !answer.uuid) throw new Error(answer.errorCodeList.join(','));
  return answer.uuid;
}

/** Places an order for the current line and leaves its outcome for the result page. True when it has completed. */
export function* callAndRedirect(order: LineOrder, route: ResultRoute, errorMap: ErrorMapForOrderState) {
  return yield* whileLoading(route, function* () {
    try {
      const uuid = yield* submitForCurrentLine(order);
      return (yield* triggerProductOrderPolling(uuid, errorMap)).end === 'completed';
    } catch (error) {
      console.info('An order for the line was not placed', error);
      yield* put(setError(errorMap.key, errorMap.type.FAILED ?? null));
      return false;
    }
  });
}

export function* suspensionSwapTerminationSaga({ payload }: ReturnType<typeof unsuspendLine>) {
  const phoneNo = yield* select(currentSubscriptionPhoneNumberSelector);
  const route = 'unsuspendSuccess';
  yield* callAndRedirect(line => velmora.unsuspendContract(line), route, payload.errorMapForOrderState);
  navigate(route, { cannotGoBack: true, phoneNo });
}

export function* manageLinesSaga() {
  yield* onEvery(unsuspendLine, suspensionSwapTerminationSaga);
}
