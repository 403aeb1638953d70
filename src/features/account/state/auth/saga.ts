import { call, put, select } from 'typed-redux-saga';

import { leaveFor, pageInAddress, queryParameter, showInAddress } from '@/device/browser/addressBar';
import { platform } from '@/device/platform';
import { isWebAddress } from '@/device/webAddress';
import { getCustomerOfferSaga, goToNextActivationPageSaga } from '@/features/activation/state';
import {
  fetchDashboardDataSaga,
  setRoadshowActivation,
  subscriptionsToActivateWithPlanSelector,
} from '@/features/dashboard/state';
import { checkLoyaltyBalanceSaga } from '@/features/loyalty/state';
import { deliveryMethodSelector, forgetRegistration, openDeliveryMap } from '@/features/ordering/state';
import { t } from '@/i18n';
import type { LoginAnswer, RequestContext } from '@/platform';
import { fetchZendeskUrl } from '@/services/chat';
import { HandleErrorService } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { navigate, resetToDashboard, resetToPath } from '@/services/navigation';
import { onEvery, resetCustomerData, whileLoading } from '@/services/store';

import { fetchCustomerSaga } from '../customer/saga';
import { loginDuringActivate, loginDuringSignUp, loginForm, loginRequest, type Credentials } from './actions';
import { loginCall } from './loginCall';
import { resetCustomerDataSaga } from './signOut';

/** A wrong password is no reason to leave the page. */
const keepingThePage: RequestContext = { bypassUnauthorizedRequestCheck: true };

function* signIn(credentials: Credentials) {
  const answer = yield* call(loginCall, credentials, keepingThePage);
  if (answer) yield* forgetRegistration();
  return answer;
}

/** The web build goes on where its address points. The help centre sends its own visitors to "#login". */
function* continueOnTheWeb({ token }: LoginAnswer) {
  const path = queryParameter('redirect_to') || pageInAddress();
  if (path !== 'login') {
    yield* call(fetchDashboardDataSaga);
    yield* put(resetToPath(path));
    return;
  }
  const address = yield* call(fetchZendeskUrl, `Bearer ${token}`);
  if (address && isWebAddress(address)) {
    // Back from the help centre begins in the app.
    showInAddress('');
    leaveFor(address);
  } else {
    yield* put(setSubmitErrors(loginForm, { error: t('error.default') }));
  }
}

function* loginRequestSaga({ payload }: ReturnType<typeof loginRequest>) {
  yield* whileLoading('login', function* () {
    const answer = yield* signIn(payload);
    if (!answer) return;
    try {
      if (platform.isPhone) yield* put(resetToDashboard());
      else yield* continueOnTheWeb(answer);
    } catch (error) {
      yield* put(setSubmitErrors(loginForm, { error: HandleErrorService.getErrorMessage(error) }));
    }
  });
}

function* loginDuringSignUpSaga({ payload }: ReturnType<typeof loginDuringSignUp>) {
  yield* whileLoading('loginDuringSignUp', function* () {
    if (!(yield* signIn(payload))) return;
    yield* call(fetchCustomerSaga);
    // The checkout asks for it too, once everything else has been chosen.
    if (yield* select(deliveryMethodSelector)) navigate('confirmPlan');
    else openDeliveryMap();
  });
}

function* continueActivating() {
  yield* call(getCustomerOfferSaga);
  const ordered = yield* select(subscriptionsToActivateWithPlanSelector, false);
  if (ordered.length > 0) {
    // The dashboard asks which of them the SIM is for.
    yield* put(resetToDashboard());
    yield* put(setRoadshowActivation(true));
  } else {
    yield* call(checkLoyaltyBalanceSaga);
    yield* goToNextActivationPageSaga({ replaceRoute: true, choosePlanFirst: true, caller: 'loginDuringActivate' });
  }
}

function* loginDuringActivateSaga({ payload }: ReturnType<typeof loginDuringActivate>) {
  yield* whileLoading('loginDuringActivate', function* () {
    if (!(yield* signIn(payload))) return;
    try {
      yield* continueActivating();
    } catch (error) {
      yield* put(setSubmitErrors(loginForm, { error: HandleErrorService.getErrorMessage(error) }));
    }
  });
}

export function* loginSaga() {
  yield* onEvery(loginDuringActivate, loginDuringActivateSaga);
  yield* onEvery(loginDuringSignUp, loginDuringSignUpSaga);
  yield* onEvery(loginRequest, loginRequestSaga);
  yield* onEvery(resetCustomerData, resetCustomerDataSaga, { survivesReset: true });
}
