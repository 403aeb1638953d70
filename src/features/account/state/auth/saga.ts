import { call, put } from 'typed-redux-saga';

import { leaveFor, queryParameter } from '@/device/addressBar';
import { platform } from '@/device/platform';
import { isWebAddress } from '@/device/webAddress';
import { fetchCustomerSaga } from '@/features/activation/state';
import { fetchDashboardDataSaga } from '@/features/dashboard/state';
import { t } from '@/i18n';
import type { LoginAnswer, RequestContext } from '@/platform';
import { fetchZendeskUrl } from '@/services/chat';
import { HandleErrorService } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { navigate, resetToDashboard, resetToPath } from '@/services/navigation';
import { onEvery, resetCustomerData, whileLoading } from '@/services/store';

import { loginDuringSignUp, loginForm, loginRequest } from './actions';
import { loginCall } from './loginCall';
import { resetCustomerDataSaga } from './signOut';

/** A wrong password is no reason to leave the page. */
const keepingThePage: RequestContext = { bypassUnauthorizedRequestCheck: true };

/** The web build signs in for the help centre, unless its address asks for a page of the app. */
function* continueOnTheWeb({ token }: LoginAnswer) {
  const path = queryParameter('redirect_to');
  if (path) {
    yield* call(fetchDashboardDataSaga);
    yield* put(resetToPath(path));
    return;
  }
  const address = yield* call(fetchZendeskUrl, `Bearer ${token}`);
  if (address && isWebAddress(address)) leaveFor(address);
  else yield* put(setSubmitErrors(loginForm, { error: t('error.default') }));
}

function* loginRequestSaga({ payload }: ReturnType<typeof loginRequest>) {
  yield* whileLoading('login', function* () {
    const answer = yield* call(loginCall, payload, keepingThePage);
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
    if (!(yield* call(loginCall, payload, keepingThePage))) return;
    yield* call(fetchCustomerSaga);
    navigate('deliveryMap');
  });
}

export function* loginSaga() {
  yield* onEvery(loginDuringSignUp, loginDuringSignUpSaga);
  yield* onEvery(loginRequest, loginRequestSaga);
  yield* onEvery(resetCustomerData, resetCustomerDataSaga, { survivesReset: true });
}
