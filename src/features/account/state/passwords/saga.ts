import { Keyboard } from 'react-native';
import { call, put, select } from 'typed-redux-saga';

import { t } from '@/i18n';
import { velmora, type RequestContext } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { pageErrorSelector, setError, type OperationKey } from '@/services/loadingStatus';
import { back, navigate, pageInFront, type RouteName } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { changePassword, resetPassword, resetPasswordRequest } from './actions';

/** A used link or a wrong password may be refused like a dead token, which would sign the customer out. */
const keepingTheSession: RequestContext = { bypassUnauthorizedRequestCheck: true };

function* resetPasswordSaga({ payload: { email } }: ReturnType<typeof resetPassword>) {
  Keyboard.dismiss();
  const page = pageInFront();
  yield* whileLoading('resetPassword', function* () {
    try {
      yield* call([velmora, 'resetPassword'], email, keepingTheSession);
      // Whoever has left the page meanwhile must not lose a second one.
      if (!page.isLeft()) back();
      Toast.showMessage(t('emailSent', { email }), t('checkInbox'));
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}

/** Its page tells the end. Whoever has gone on meanwhile stays where she is, and gets a toast. */
function* tellEnd(page: ReturnType<typeof pageInFront>, key: OperationKey, end: { route: RouteName; title: string }) {
  if (!page.isLeft()) return navigate(end.route);
  const failure = yield* select(pageErrorSelector, key);
  if (failure) Toast.showError(failure.text ?? '', failure.title);
  else Toast.showMessage(end.title);
}

function* resetPasswordConfirmationSaga({ payload: { password, token } }: ReturnType<typeof resetPasswordRequest>) {
  const page = pageInFront();
  yield* whileLoading('resetPasswordConfirmation', function* () {
    yield* put(setError('resetPasswordConfirmation', null));
    try {
      yield* call([velmora, 'updatePassword'], { password, passwordToken: token }, keepingTheSession);
    } catch {
      const title = t('Login.ResetPasswordConfirmation.failureTitle');
      yield* put(
        setError('resetPasswordConfirmation', { title, text: t('Login.ResetPasswordConfirmation.failureText') }),
      );
    }
  });
  yield* tellEnd(page, 'resetPasswordConfirmation', {
    route: 'resetPasswordConfirmationSuccess',
    title: t('Login.ResetPasswordConfirmation.successTitle'),
  });
}

function* changePasswordSaga({ payload: { oldPassword, newPassword } }: ReturnType<typeof changePassword>) {
  Keyboard.dismiss();
  const page = pageInFront();
  yield* whileLoading('changePassword', function* () {
    yield* put(setError('changePassword', null));
    try {
      // The platform calls the current password "passwordRenewal".
      yield* call(
        [velmora, 'changePassword'],
        { password: newPassword, passwordRenewal: oldPassword },
        keepingTheSession,
      );
    } catch {
      const title = t('changePasswordSuccess.failedSubTitle');
      yield* put(setError('changePassword', { title, text: t('changePasswordSuccess.failedText') }));
    }
  });
  yield* tellEnd(page, 'changePassword', {
    route: 'changePasswordSuccess',
    title: t('changePasswordSuccess.subtitle'),
  });
}

export function* passwordsSaga() {
  yield* onEvery(resetPassword, resetPasswordSaga);
  yield* onEvery(resetPasswordRequest, resetPasswordConfirmationSaga);
  yield* onEvery(changePassword, changePasswordSaga);
}
