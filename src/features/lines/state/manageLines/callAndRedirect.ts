import { call, put, select } from 'typed-redux-saga';

import { customerOuidSelector } from '@/features/account/state';
import {
  endFromError,
  fetchAll,
  refusalReason,
  refusalError,
  storeEnd,
  triggerProductOrderPolling,
  type ErrorMapForOrderState,
} from '@/features/dashboard/state';
import type { FormattedSubscription, LineReference, OrderAnswer } from '@/platform';
import type { OperationKey } from '@/services/loadingStatus';
import type { RouteName } from '@/services/navigation';
import { whileLoading } from '@/services/store';

/** An operation is loading under the name of its result page. */
export type ResultRoute = RouteName & OperationKey;

type LineOrder = (line: LineReference) => Promise<OrderAnswer>;

export interface LineOperation {
  /** The line that was current at the start. Another may be current by the end. */
  readonly line: FormattedSubscription | null;
  readonly errorMap: ErrorMapForOrderState;
}

/** Gives the uuid of the accepted order. */
function* submit(order: LineOrder, line: LineOperation['line']) {
  const customerOuid = yield* select(customerOuidSelector);
  if (!customerOuid || !line) throw new Error('No current line');

  const answer = yield* call(order, {
    customerOuid,
    billingAccountOuid: line.billingAccountOuid,
    subscriptionOuid: line.ouid,
  });
  if (!answer?.errorCodeList) throw new Error('No response or errorCodeList');
  if (answer.status !== 'VALIDATED' || !answer.uuid) throw refusalError(answer.errorCodeList);
  return answer.uuid;
}

/** Places an order for the line and leaves its outcome for the result page. True when it has completed. */
export function* callAndRedirect(order: LineOrder, route: ResultRoute, { line, errorMap }: LineOperation) {
  return yield* whileLoading(route, function* () {
    try {
      const uuid = yield* submit(order, line);
      const end = yield* triggerProductOrderPolling(uuid);
      yield* storeEnd(end, errorMap);
      // The pages below the result show the line as it was.
      if (end === 'completed') yield* put(fetchAll());
      return end === 'completed';
    } catch (error) {
      console.info('An order for the line was not placed', error);
      yield* storeEnd(endFromError(error), errorMap, refusalReason(error));
      return false;
    }
  });
}
