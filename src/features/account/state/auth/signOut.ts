import { call } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { showInAddress } from '@/device/browser/addressBar';
import { ignoringFailure } from '@/device/outcomes';
import { pictureFiles } from '@/device/phone/pictureFiles';
import { abandonLogins, clearToken, heldToken } from '@/platform';
import { forgetUser } from '@/services/analytics';
import { leaveChat, leaveHelpCentre } from '@/services/chat';
import { resetToWelcomeScreen } from '@/services/navigation';
import { onEvery, resetCustomerData, type AppThunk } from '@/services/store';
import { Toast } from '@/services/toast';

import { reportSessionEnd } from './endedSessions';
import { isLoggedInSelector } from './reducer';

/**
 * Ends the session on this device, at the vendors and at the platform. All steps begin at once, so that none of them can
 * affect the next customer, and none waits for the platform: on a stalled network no answer comes.
 */
export function endSession() {
  const token = heldToken();
  if (platform.isPhone) {
    ignoringFailure(leaveChat);
    forgetUser(token !== null);
  }
  // Before the reports, so that no restart finds the token.
  const cleared = clearToken();
  if (token) {
    ignoringFailure(leaveHelpCentre);
    reportSessionEnd(token);
  }
  return cleared;
}

function* resetCustomerDataSaga() {
  // The reset has cancelled the sign-in's worker. Its answer would still store a token, and the next start would use it.
  abandonLogins();
  Toast.hide();
  if (platform.isPhone) pictureFiles.deleteAll();
  yield* call(endSession);
}

export const logOut = (): AppThunk => dispatch => {
  showInAddress('');
  dispatch(resetCustomerData());
  dispatch(resetToWelcomeScreen());
};

/** Ends the session that the app holds, if any, and stays on the page. */
export const endHeldSession = (): AppThunk => (dispatch, getState) => {
  if (isLoggedInSelector(getState())) dispatch(resetCustomerData());
  // The app has a stored token, but its start hasn't signed in with it. So the store has no data of that customer, only
  // the choices of a guest, who keeps them.
  else if (heldToken()) void endSession();
};

export function* sessionSaga() {
  yield* onEvery(resetCustomerData, resetCustomerDataSaga, { survivesReset: true });
}
