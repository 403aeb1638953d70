import { call, put } from 'typed-redux-saga';

import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import { t } from '@/i18n';
import { tokenSession, velmora, type LoginAnswer, type RequestContext } from '@/platform';
import { logUser, trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService, statusOf } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { isRecord } from '@/services/records';

import { loginForm, signInSuccess, type Credentials } from './actions';
import { subscribeToNotifications } from './pushSubscription';
import { endSession } from './signOut';

function* completeSignIn(answer: LoginAnswer | null, context?: RequestContext) {
  const session = tokenSession();
  try {
    if (!answer) throw new Error('The platform accepted the login without an answer');
    if (platform.isPhone) {
      ignoringFailure(() => logUser(answer.externalId));
      yield* subscribeToNotifications(context);
      trackAnalyticsEvent('login_success');
      trackAnalyticsEvent('af_login', { af_success: true });
    }
    yield* put(signInSuccess({ token: answer.token, externalId: answer.externalId }));
    return answer;
  } catch (error) {
    // The client has already stored the token, and the next start of the app would sign in with it.
    if (session === tokenSession()) yield* call(endSession);
    throw error;
  }
}

function refusalText(error: unknown) {
  const status = statusOf(error);
  if (status === 400) return t('error.unableToJoinServer');
  return status === 401 || status === 403 ? t('invalidCredentials') : undefined;
}

const reasonOf = (error: unknown) =>
  String(statusOf(error) ?? (isRecord(error) ? statusOf(error.response) : undefined) ?? 'unknown');

/** Signs the customer in. It never throws: after a failure it returns false, and the form "login" shows the message. */
export function* loginCall({ email, password }: Credentials, context?: RequestContext) {
  try {
    const request = { email, password, rememberMe: true, language: null, deviceId: null };
    return yield* completeSignIn(yield* call([velmora, 'login'], request, context), context);
  } catch (error) {
    const message = HandleErrorService.getErrorMessage(error, refusalText);
    trackAnalyticsEvent('login_failed');
    trackAnalyticsEvent('af_login', { af_success: false, reason: reasonOf(error) });
    yield* put(setSubmitErrors(loginForm, { error: message }));
    return false;
  }
}
