import type { PayloadAction } from '@reduxjs/toolkit';
import type { Effect } from 'redux-saga/effects';
import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { eSim } from '@/device/phone/eSim';
import {
  currentSubscriptionSelector,
  mayOrderAgain,
  phoneNumberOf,
  selectSubscription,
  storeEnd,
  visibleSubscriptionsSelector,
  waitForLateEnd,
  type ErrorMapForOrderState,
  type OrderKind,
} from '@/features/dashboard/state';
import { velmora, type LineReference } from '@/platform';
import { pageErrorSelector, setError, type OperationKey } from '@/services/loadingStatus';
import { isOn, navigate, resetToDashboard, untilPageIsLeft } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { isEsimSelector, SIMSerialNumberSelector } from '../acceptedSim';
import { suspendLine, swapSim, terminateLine, unsuspendLine } from './actions';
import { callAndRedirect, type LineOperation, type ResultRoute } from './callAndRedirect';
import { eraseMarketingUser } from './eraseMarketingUser';
import { isLineOperationRunningSelector } from './selectors';

/** Carries out an operation, and returns the page that shows how it ended. */
type Steps = (operation: LineOperation) => Generator<Effect, ResultRoute>;

const suspend: Steps = function* (operation) {
  yield* callAndRedirect(line => velmora.suspendContract(line), 'suspendSuccess', operation);
  return 'suspendSuccess';
};

const unsuspend: Steps = function* (operation) {
  yield* callAndRedirect(line => velmora.unsuspendContract(line), 'unsuspendSuccess', operation);
  return 'unsuspendSuccess';
};

const terminate: Steps = function* (operation) {
  if (yield* callAndRedirect(line => velmora.terminateContract(line), 'terminateSuccess', operation)) {
    void eraseMarketingUser(operation.line?.subscriptionProductSerialNumber);
    const other = (yield* select(visibleSubscriptionsSelector)).find(({ ouid }) => ouid !== operation.line?.ouid);
    if (other) yield* put(selectSubscription(other));
  }
  return 'terminateSuccess';
};

async function swapRouteFor(isEsim: boolean): Promise<ResultRoute> {
  if (!isEsim) return 'swapSimSuccess';
  return (await orElse(false, eSim.isSupported)) ? 'eSimInstall' : 'congrats';
}

const swap: Steps = function* (operation) {
  const simSerialNumber = yield* select(SIMSerialNumberSelector);
  const isEsim = yield* select(isEsimSelector);
  const route = yield* call(swapRouteFor, isEsim);

  function order(line: LineReference) {
    if (!simSerialNumber) throw new Error('No SIM to move the line onto');
    return velmora.simSwap({ ...line, simSerialNumber, isEsim });
  }
  yield* callAndRedirect(order, route, operation);
  return route;
};

/** Returns the operation's outcome. Also stores it for the eSIM's result pages, which read that of an activation. */
function* shareOutcome(route: ResultRoute, key: OperationKey) {
  const outcome = yield* select(pageErrorSelector, key);
  if (route === 'eSimInstall' || route === 'congrats') yield* put(setError('redirectAfterActivating', outcome ?? null));
  return outcome;
}

/**
 * Makes the worker of an operation. All operations store their outcome in the same place, so a second one is ignored
 * while one runs. `navigator` is the one that has the result pages.
 */
const suspensionSwapTerminationSaga = (kind: OrderKind, steps: Steps, navigator: 'connected' | 'activate') =>
  function* ({ payload }: PayloadAction<{ errorMapForOrderState: ErrorMapForOrderState }>) {
    if (yield* select(isLineOperationRunningSelector)) return;
    const line = yield* select(currentSubscriptionSelector);
    const errorMap = payload.errorMapForOrderState;
    const route = yield* whileLoading(errorMap.key, function* () {
      // The platform refuses a second order while the first one runs. To the customer, that would look like a failure.
      const isWanted = !line || (yield* untilPageIsLeft(() => mayOrderAgain({ kind, line: line.ouid })));
      if (isWanted) return yield* steps({ line, errorMap });
      // This page only waits for the identity check. If it stays open, it asks again.
      if (isOn('idVerificationInProgressDuringSimSwap')) yield* put(resetToDashboard());
      return undefined;
    });
    if (!route) return;
    const outcome = yield* shareOutcome(route, errorMap.key);
    const params = { cannotGoBack: true, phoneNo: line && phoneNumberOf(line) };
    navigate(navigator, { screen: route, params });

    const late = outcome?.isPending && (yield* waitForLateEnd(kind, route));
    if (!late) return;
    yield* storeEnd(late.phase, errorMap);
    yield* shareOutcome(route, errorMap.key);
    if (late.phase === 'completed' && route === 'terminateSuccess')
      void eraseMarketingUser(line?.subscriptionProductSerialNumber);
  };

export function* manageLinesSaga() {
  yield* onEvery(suspendLine, suspensionSwapTerminationSaga('suspension', suspend, 'connected'));
  yield* onEvery(terminateLine, suspensionSwapTerminationSaga('termination', terminate, 'connected'));
  yield* onEvery(unsuspendLine, suspensionSwapTerminationSaga('resumption', unsuspend, 'connected'));
  yield* onEvery(swapSim, suspensionSwapTerminationSaga('swap', swap, 'activate'));
}
