import { Keyboard } from 'react-native';
import { call, put } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { t } from '@/i18n';
import { isRefused, platformNow, velmora, velmoraApi, type PasswordChange, type RequestContext } from '@/platform';
import { HandleErrorService, statusOf } from '@/services/errors';
import { setError, type OperationKey, type PageError } from '@/services/loadingStatus';
import { back, navigate, pageInFront, pageOfWork, type RouteName } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { onEvery, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { changePassword, resetPassword, resetPasswordRequest } from './actions';

/**
 * The platform may refuse a used link or a wrong password with the same status as an expired token. That must not sign
 * the customer out.
 */
const keepingTheSession: RequestContext = { bypassUnauthorizedRequestCheck: true };

function* resetPasswordSaga({ payload: { email } }: ReturnType<typeof resetPassword>) {
  Keyboard.dismiss();
  const page = pageInFront();
  yield* whileLoading('resetPassword', function* () {
    try {
      yield* call([velmora, 'resetPassword'], email, keepingTheSession);
      // If the customer has left this page meanwhile, `back` would close another one.
      if (!page.isLeft()) back();
      Toast.showMessage(t('emailSent', { email }), t('checkInbox'));
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}

interface NewPassword {
  key: OperationKey;
  send: () => Promise<void>;
  done: { route: RouteName; title: string };
  refused: PageError;
  unknown: PageError;
}

function* setPassword({ key, send, done, refused, unknown }: NewPassword) {
  const page = pageOfWork();
  const setback = yield* whileLoading(key, function* () {
    yield* put(setError(key, null));
    try {
      yield* call(send);
      return undefined;
    } catch (error) {
      const end = isRefused(error) ? refused : { ...unknown, isPending: true };
      yield* put(setError(key, end));
      return end;
    }
  });
  showEnd({ page, open: () => navigate(done.route), done: done.title, setback });
}

const resetPasswordConfirmationSaga = ({ payload: { password, token } }: ReturnType<typeof resetPasswordRequest>) =>
  setPassword({
    key: 'resetPasswordConfirmation',
    send: () => velmora.updatePassword({ password, passwordToken: token }, keepingTheSession),
    done: { route: 'resetPasswordConfirmationSuccess', title: t('Login.ResetPasswordConfirmation.successTitle') },
    refused: {
      title: t('Login.ResetPasswordConfirmation.failureTitle'),
      text: t('Login.ResetPasswordConfirmation.failureText'),
    },
    unknown: {
      title: t('changePasswordSuccess.unknownTitle'),
      text: t('Login.ResetPasswordConfirmation.unknownText'),
    },
  });

/** Whether the platform has noted in the customer's activity that her password has changed since `moment`. */
async function hasChangedSince(moment: number) {
  const activity = await orElse([], () => velmora.getTimeline(keepingTheSession));
  return activity.some(({ type, dateTimeCreate }) => type === 'CHANGE_PASSWORD' && dateTimeCreate >= moment);
}

/**
 * Changes the password. A wrong one may be refused with the same status as an expired token. Another read shows which
 * it was, and signs the customer out if her session has ended.
 */
async function changeOwnPassword(change: PasswordChange) {
  const sentAt = platformNow();
  try {
    await velmora.changePassword(change, keepingTheSession);
  } catch (error) {
    if ([401, 403].includes(statusOf(error) ?? 0)) await orElse(null, () => velmoraApi.fetchLogin());
    // A browser silently sends a request again when its connection breaks. The platform refuses the second one, because
    // the first has already replaced the current password.
    if (isRefused(error) && (await hasChangedSince(sentAt))) return;
    throw error;
  }
}

function* changePasswordSaga({ payload: { oldPassword, newPassword } }: ReturnType<typeof changePassword>) {
  Keyboard.dismiss();
  yield* setPassword({
    key: 'changePassword',
    // The platform calls the current password "passwordRenewal".
    send: () => changeOwnPassword({ password: newPassword, passwordRenewal: oldPassword }),
    done: { route: 'changePasswordSuccess', title: t('changePasswordSuccess.subtitle') },
    refused: { title: t('changePasswordSuccess.failedSubTitle'), text: t('changePasswordSuccess.failedText') },
    unknown: { title: t('changePasswordSuccess.unknownTitle'), text: t('changePasswordSuccess.unknownText') },
  });
}

export function* passwordsSaga() {
  yield* onEvery(resetPassword, resetPasswordSaga);
  yield* onEvery(resetPasswordRequest, resetPasswordConfirmationSaga);
  yield* onEvery(changePassword, changePasswordSaga);
}
