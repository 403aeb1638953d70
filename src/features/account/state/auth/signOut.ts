import type { Middleware } from '@reduxjs/toolkit';
import { call } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { chat } from '@/device/chat';
import { deepLinks } from '@/device/deepLinks';
import { ignoringFailure, orElse } from '@/device/outcomes';
import { platform } from '@/device/platform';
import { clearContinueActivationCheckpointSaga } from '@/features/activation/state';
import { abandonLogins, clearToken, tokenSession, velmora } from '@/platform';
import { resetToWelcomeScreen } from '@/services/navigation';
import { resetCustomerData, type AppThunk } from '@/services/store';

import { isLoggedInSelector } from './reducer';

let lastReset: { readonly session: number; readonly wasSignedIn: boolean } | undefined;

/** Notes what a reset ends before the reducers forget it: its worker only sees the emptied store. */
export const noteEndingSession: Middleware = store => next => action => {
  if (resetCustomerData.match(action)) {
    lastReset = { session: tokenSession(), wasSignedIn: isLoggedInSelector(store.getState()) };
  }
  return next(action);
};

/** True from a reset until its token is forgotten, which takes as long as the platform's logout. */
export const isSigningOut = () => lastReset?.session === tokenSession();

/** Each step runs whatever became of the others. The next customer may sign in meanwhile, and is left alone. */
export function* resetCustomerDataSaga() {
  if (!lastReset) return;
  const { session, wasSignedIn } = lastReset;

  // The reset has cancelled their workers, so nobody would know of the token that the next start signs in with.
  abandonLogins();
  yield* call(clearContinueActivationCheckpointSaga);
  if (wasSignedIn && session === tokenSession()) {
    yield* call(() => orElse(undefined, () => velmora.logout({ bypassUnauthorizedRequestCheck: true })));
  }
  if (platform.isPhone) yield* call(() => orElse(undefined, chat.logoutUser));
  yield* call(clearToken, session);
}

export const logOut = (): AppThunk => dispatch => {
  const helpCentreLogout = AppConfig.ZENDESK_LOGOUT_URL;
  if (helpCentreLogout) ignoringFailure(() => fetch(helpCentreLogout));
  deepLinks.logout();
  dispatch(resetCustomerData());
  dispatch(resetToWelcomeScreen());
};
