/*
 * Turns the auto-renewal of the current line on or off by an order to the platform. The switch
 * moves as soon as the request starts, then the order is sent and followed to its end. If the
 * order doesn't complete, or an error is thrown on the way, the switch goes back to the state of
 * the line.
 */
import { call, put, select } from 'typed-redux-saga';

import { customerOuidSelector } from '@/features/account/state';
import {
  currentSubscriptionLineSelector,
  currentSubscriptionSelector,
  endFromError,
  fetchAll,
  refusalError,
  refusalReason,
  setCurrentSubscription,
  toastSetback,
  triggerProductOrderPolling,
} from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { whileLoading } from '@/services/store';

import { cancelPlan } from '../nextPlan/cancelPlan';
import { switchModeFailure, switchModeRequest, switchModeSuccess, type switchMode } from './actions';

function* moveSwitchBack() {
  yield* put(switchModeFailure());
  // `switchModeFailure` flips the switch. A refresh or another line may have set it meanwhile, so set it again from the
  // line.
  const current = yield* select(currentSubscriptionSelector);
  if (current) yield* put(setCurrentSubscription(current));
}

function* orderMode(on: boolean) {
  const lineNumber = (yield* select(currentSubscriptionLineSelector))?.number;
  const customerOuid = yield* select(customerOuidSelector);
  if (!lineNumber || !customerOuid) throw new Error('There is no line whose renewal could be switched');

  const answer = yield* call([velmora, 'changeSubscriptionMode'], { customerOuid, lineNumber, on });
  // Polling needs the uuid, so an answer without one counts as refused even if its status is
  // VALIDATED. The error leaves it to the catch in `switchModeSaga` to move the switch back.
  if (answer?.status !== 'VALIDATED' || !answer.uuid) throw refusalError(answer?.errorCodeList);

  const end = yield* triggerProductOrderPolling(answer.uuid);
  toastSetback(end);
  if (end === 'completed') yield* put(switchModeSuccess(answer));
  else yield* call(moveSwitchBack);
  yield* put(fetchAll());
}

export function* switchModeSaga({ payload: { mode } }: ReturnType<typeof switchMode>) {
  yield* whileLoading('switchPlanMode', function* () {
    // A booked plan starts with the renewal. Without a renewal it would never start, so cancel it first.
    if (!mode && !(yield* call(cancelPlan))) return;
    // This flips the switch, and `switchModeFailure` flips it again. It therefore has to come
    // after the return above, which leaves the switch as it was, and before anything that can
    // fail.
    yield* put(switchModeRequest());
    trackAnalyticsEvent('change_subscription_mode', { label: 'mode', value: mode ? '1' : '0' });
    trackAnalyticsEvent('auto_renewal_toggle', { value: mode });
    try {
      yield* call(orderMode, mode);
    } catch (error) {
      console.info('The renewal was not switched', error);
      yield* call(moveSwitchBack);
      toastSetback(endFromError(error), refusalReason(error));
    }
  });
}
