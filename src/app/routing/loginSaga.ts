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
import { isOnEntryPage, resetToDashboard, resetToPath } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

/**
 * The web build opens the page that its address names. The help centre sends its visitors to "#login" to sign in, so
 * they return to the help centre.
 */
function* continueOnTheWeb({ token }: LoginAnswer) {
  const path = queryParameter('redirect_to') || pageInAddress();
  if (path !== 'login') {
    yield* call(fetchDashboardDataSaga);
    if (isOnEntryPage()) yield* put(resetToPath(path));
    return;
  }
  const address = yield* call(fetchZendeskUrl, `Bearer ${token}`);
  if (address && isWebAddress(address)) {
    // So that the browser's Back button leads from the help centre to the app, and not to "#login" again.
    showInAddress('');
    leaveFor(address);
  } else {
    yield* put(setSubmitErrors(loginForm, { error: t('error.default') }));
  }
}

function* openDashboard() {
  void readDashboardAhead();
  // Waits for the customer's data first: in her birth month the dashboard's header is taller, and it must not grow
  // after it has appeared.
  yield* call(fetchCustomerSaga);
  if (isOnEntryPage()) yield* put(resetToDashboard());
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

/** The sign-in pages inside a SIM order or an activation have workers of their own in those features. */
export function* loginSaga() {
  yield* onEvery(loginRequest, loginRequestSaga);
}
