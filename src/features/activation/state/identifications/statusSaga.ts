import { delay, put, select } from 'typed-redux-saga';

import { fetchCustomerSaga, isIndividualValidSelector } from '@/features/account/state';
import { swapSim } from '@/features/lines/state';
import { tellCredits } from '@/features/payments/state';
import { t } from '@/i18n';
import { responseCache } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { setError } from '@/services/loadingStatus';
import { getCurrentRoute, navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import { isActivationCompleteSelector } from '../activation/activateSimCall';
import { activateSimSaga } from '../activation/activateSimSaga';
import { openActivationPage } from '../activation/router';
import { startActivation } from '../activation/startActivation';
import { continueActivationCheckpoint } from '../continueActivation/actions';
import { lastCheckpointSelector } from '../continueActivation/selectors';
import { setNextActionResubmission, type IdResubmissionNextAction } from './actions';
import { nextPageAfterIdResubmission } from './selectors';

const VERDICT_DELAY = 500;

function* activate() {
  const { error, errorCodeList } = yield* activateSimSaga();
  // On the waiting page, the customer can neither go back nor change anything about a refused order.
  const isRefused = error || errorCodeList.length > 0;
  if (isRefused && getCurrentRoute()?.name === 'idVerificationInProgress') navigate('confirmPlanDuringActivate');
}

function* goOnValid(resubmission: IdResubmissionNextAction) {
  trackAnalyticsEvent('id_verification_success');
  trackAnalyticsEvent('ekyc_verification_success');
  if (resubmission === 'swapSim') yield* put(swapSim());
  else if (resubmission) navigate(resubmission);
  else if (yield* select(isActivationCompleteSelector)) yield* activate();
  else if (yield* select(lastCheckpointSelector)) yield* put(continueActivationCheckpoint());
  else yield* put(startActivation({ purpose: 'newLine' }));
}

function* tellInvalid(resubmission: IdResubmissionNextAction) {
  trackAnalyticsEvent('id_verification_failed');
  trackAnalyticsEvent('ekyc_verification_fail');
  if (resubmission !== 'swapSim') {
    openActivationPage('idvVerificationFailed');
    // The customer has paid for the activation that waited for this check, and the page doesn't mention her money.
    if (yield* select((state: RootState) => state.selectPayment.delayed)) yield* tellCredits();
    return;
  }
  yield* put(
    setError('suspendSwapTerminateLine', {
      type: 'FAILED',
      pageTitle: t('SignUp.SwapSim.failureTitle'),
      title: t('SignUp.SwapSim.failureSubtitle'),
      text: t('SignUp.SwapSim.failureText'),
    }),
  );
  openActivationPage('swapSimFailed');
}

/** Reads whether the identity is valid. Returns false if the read fails, which says nothing about the identity. */
function* readVerdict() {
  responseCache.invalidate();
  if (!(yield* fetchCustomerSaga())) return false;
  yield* delay(VERDICT_DELAY);
  return true;
}

export function* checkIdStatusSaga() {
  yield* whileLoading('checkIdStatus', function* () {
    // If the customer has gone back, order nothing, and keep the next action for her next try.
    if (!(yield* untilPageIsLeft(readVerdict))) return;

    const resubmission = yield* select(nextPageAfterIdResubmission);
    if (yield* select(isIndividualValidSelector)) yield* goOnValid(resubmission);
    else yield* tellInvalid(resubmission);
    yield* put(setNextActionResubmission(null));
  });
}
