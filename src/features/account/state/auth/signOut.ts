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

import { endSession } from './endedSessions';
import { isLoggedInSelector } from './reducer';

/**
 * Ends the session everywhere. All steps begin at once, so that none of them can meet the next customer, and nothing
 * waits for the platform: on a stalled network no answer comes.
 */
export function giveUpToken() {
  const token = heldToken();
  if (platform.isPhone) {
    ignoringFailure(leaveChat);
    forgetUser(token !== null);
  }
  // First, so that no restart finds it.
  const cleared = clearToken();
  if (token) {
    ignoringFailure(leaveHelpCentre);
    endSession(token);
  }
  return cleared;
}

function* resetCustomerDataSaga() {
  // The reset has cancelled their workers, so nobody would know of the token that the next start signs in with.
  abandonLogins();
  Toast.hide();
  if (platform.isPhone) pictureFiles.deleteAll();
  yield* call(giveUpToken);
}

export const logOut = (): AppThunk => dispatch => {
  showInAddress('');
  dispatch(resetCustomerData());
  dispatch(resetToWelcomeScreen());
};

/** Ends whatever session the app holds, and leaves the page as it is. */
export const endHeldSession = (): AppThunk => (dispatch, getState) => {
  if (isLoggedInSelector(getState())) dispatch(resetCustomerData());
  // A stored token that the start hasn't taken up: the store holds nothing of its owner, only a guest's choices.
  else if (heldToken()) void giveUpToken();
};

export function* sessionSaga() {
  yield* onEvery(resetCustomerData, resetCustomerDataSaga, { survivesReset: true });
}
