import { call, put, select } from 'typed-redux-saga';

import { customerOuidSelector } from '@/features/account/state';
import {
  endFromError,
  fetchAll,
  refusalError,
  refusalReason,
  storeEnd,
  triggerProductOrderPolling,
  type ErrorMapForOrderState,
} from '@/features/dashboard/state';
import type { FormattedSubscription, LineReference, OrderAnswer } from '@/platform';
import type { OperationKey } from '@/services/loadingStatus';
import type { RouteName } from '@/services/navigation';
import { whileLoading } from '@/services/store';

/** A result page. `whileLoading` uses its name as the key of the operation. */
export type ResultRoute = RouteName & OperationKey;

type LineOrder = (line: LineReference) => Promise<OrderAnswer>;

export interface LineOperation {
  /** The line that was current at the start. The customer may select another one before the end. */
  readonly line: FormattedSubscription | null;
  readonly errorMap: ErrorMapForOrderState;
}

/** Sends the order. Returns its uuid, or throws if the platform refuses it. */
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

/** Sends an order for the line, and stores its end for the result page. Returns whether it was completed. */
export function* callAndRedirect(order: LineOrder, route: ResultRoute, { line, errorMap }: LineOperation) {
  return yield* whileLoading(route, function* () {
    try {
      const uuid = yield* submit(order, line);
      const end = yield* triggerProductOrderPolling(uuid);
      yield* storeEnd(end, errorMap);
      // The pages behind the result page still show the old state of the line.
      if (end === 'completed') yield* put(fetchAll());
      return end === 'completed';
    } catch (error) {
      console.info('An order for the line was not placed', error);
      yield* storeEnd(endFromError(error), errorMap, refusalReason(error));
      return false;
    }
  });
}
