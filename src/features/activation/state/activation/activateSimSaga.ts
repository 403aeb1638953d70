import type { Task } from 'redux-saga';
import { call, delay, fork, join, put, select } from 'typed-redux-saga';

import {
  fetchCustomerSaga,
  hasModifiedIdNumberSelector,
  isIdentityInProcessSelector,
  setOrderUuid,
} from '@/features/account/state';
import { isEsimSelector, setLineToActivate } from '@/features/lines/state';
import { setGodfatherExternalId, setPromotion } from '@/features/loyalty/state';
import { activationDelayed, tellCredits } from '@/features/payments/state';
import { t } from '@/i18n';
import { OrderOutcomeUnknown, type OrderAnswer } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { isLoadingSelector } from '@/services/loadingStatus';
import { whileLoading, type RootState } from '@/services/store';
import { Toast } from '@/services/toast';

import { clearContinueActivationCheckpoint } from '../continueActivation/actions';
import { activateSimCall, isActivationCompleteSelector } from './activateSimCall';
import { pollForActivation, waitForLateActivation } from './pollForActivation';
import { handleRefusal } from './refusals';
import { openActivationPage, openResultPage } from './router';

const PAUSE_AFTER_REFRESH = 100;

export interface ActivationOutcome {
  /** True if the activation has failed. False with codes means that the customer has been told what to do next. */
  readonly error: boolean;
  readonly errorCodeList: readonly string[];
}

interface Run extends ActivationOutcome {
  /** Waits for the order's end, once the platform has accepted the order. */
  readonly polling?: Task;
}

function* track(event: string, params?: Record<string, string | undefined>) {
  trackAnalyticsEvent((yield* select(isEsimSelector)) ? `esim_${event}` : event, params);
}

function* waitForEnd(polling: Task) {
  yield* join(polling);
  yield* waitForLateActivation();
}

/** Opens the result page and waits for the order's end. Without an answer, it isn't known whether there is an order. */
function* waitOnResultPage(answer: OrderAnswer) {
  // Without a line to activate, the activation can't be sent again. SIM and number stay for the result pages.
  yield* put(setLineToActivate('none'));
  yield* put(setGodfatherExternalId(null));
  yield* put(setPromotion(null));
  yield* put(setOrderUuid(null));
  // `pollForActivation` sets its loading key at once, so the result page opens as waiting.
  const polling = yield* fork(pollForActivation, answer?.uuid);
  yield* fork(waitForEnd, polling);
  yield* put(clearContinueActivationCheckpoint());

  yield* openResultPage(answer?.characteristics?.primaryResourceValue);
  return polling;
}

function* acceptAnswer(answer: OrderAnswer) {
  if (!answer?.uuid || answer.status === 'REFUSED')
    throw new Error('The activation was neither accepted nor explained');
  yield* track('activation_validated');
  return yield* waitOnResultPage(answer);
}

/** Sends the order. If the platform refuses it for a reason that the app can mend, sends it once more. */
function* placeOrder() {
  const hasEditedNRIC = yield* select(hasModifiedIdNumberSelector);
  for (let mayTryAgain = true; ; mayTryAgain = false) {
    let errorCodeList: readonly string[] = [];
    try {
      yield* call(fetchCustomerSaga);
      yield* delay(PAUSE_AFTER_REFRESH);
      const answer = yield* activateSimCall(undefined, { hasEditedNRIC });
      errorCodeList = answer?.errorCodeList ?? [];
      if (errorCodeList.length === 0) return { error: false, errorCodeList, polling: yield* acceptAnswer(answer) };

      yield* track('activation_failed', { error: errorCodeList[0] });
      const verdict = yield* handleRefusal(errorCodeList, mayTryAgain);
      if (verdict !== 'tryAgain') return { error: verdict === 'failed', errorCodeList };
    } catch (error) {
      if (error instanceof OrderOutcomeUnknown)
        return { error: false, errorCodeList, polling: yield* waitOnResultPage(null) };
      HandleErrorService.showToastError(error);
      return { error: true, errorCodeList };
    }
  }
}

function* activate() {
  if (!(yield* select(isActivationCompleteSelector))) {
    Toast.showError(t('error.default'));
    return { error: true, errorCodeList: [] };
  }
  const isIdentityInProcess = yield* select(isIdentityInProcessSelector);
  yield* put(activationDelayed(isIdentityInProcess));
  if (isIdentityInProcess) {
    openActivationPage('idVerificationInProgress', { cannotGoBack: true });
    return { error: false, errorCodeList: [] };
  }
  return yield* placeOrder();
}

export const isActivating = (state: RootState) =>
  isLoadingSelector(state, 'activateSim') || isLoadingSelector(state, 'redirectAfterActivating');

/** Activates the SIM and waits for the order's end. Never throws, and does nothing while another activation runs. */
export function* activateSimSaga() {
  if (yield* select(isActivating)) return { error: false, errorCodeList: [] } satisfies ActivationOutcome;

  const { polling, ...outcome } = yield* whileLoading<Run>('activateSim', activate);
  if (polling) yield* join(polling);
  else if (outcome.error || outcome.errorCodeList.length > 0) yield* tellCredits();
  return outcome;
}
