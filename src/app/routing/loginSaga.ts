import { call, put } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { leaveFor, pageInAddress, queryParameter, showInAddress } from '@/device/browser/addressBar';
import { isWebAddress } from '@/device/webAddress';
import { fetchCustomerSaga, loginForm, loginRequest } from '@/features/account/state';
import { fetchDashboardDataSaga, readDashboardAhead } from '@/features/dashboard/state';
import { signIn } from '@/features/ordering/state';
import { t } from '@/i18n';
import type { LoginAnswer } from '@/platform';
import { fetchZendeskUrl } from '@/services/chat';
import { HandleErrorService } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { isAtTheDoor, resetToDashboard, resetToPath } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

/** The web build goes on where its address points. The help centre sends its own visitors to "#login". */
function* continueOnTheWeb({ token }: LoginAnswer) {
  const path = queryParameter('redirect_to') || pageInAddress();
  if (path !== 'login') {
    yield* call(fetchDashboardDataSaga);
    if (isAtTheDoor()) yield* put(resetToPath(path));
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

function* openDashboard() {
  void readDashboardAhead();
  // In a birth month the page's header is taller, and it must not grow under the customer's eyes.
  yield* call(fetchCustomerSaga);
  if (isAtTheDoor()) yield* put(resetToDashboard());
}

function* loginRequestSaga({ payload }: ReturnType<typeof loginRequest>) {
  yield* whileLoading('login', function* () {
    const answer = yield* signIn(payload);
    if (!answer) return;
    try {
      if (platform.isPhone) yield* openDashboard();
      else yield* continueOnTheWeb(answer);
    } catch (error) {
      yield* put(setSubmitErrors(loginForm, { error: HandleErrorService.getErrorMessage(error) }));
    }
  });
}

/** The flows' own sign-in pages have their workers there. */
export function* loginSaga() {
  yield* onEvery(loginRequest, loginRequestSaga);
}
