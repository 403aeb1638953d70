import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { reset, resetToDashboard } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { offersSims } from '@/services/switches';

function leaveResetPage(hasFailed: boolean) {
  if (!offersSims()) reset({ routes: [{ name: 'login' }] });
  else reset({ routes: hasFailed ? [{ name: 'welcome' }] : [{ name: 'welcome' }, { name: 'login' }] });
}

export function ResetPasswordConfirmationSuccess() {
  const error = useAppSelector(state => pageErrorSelector(state, 'resetPasswordConfirmation'));
  return (
    <SuccessPage
      error={error}
      pageTitle={t('resetPassword')}
      successImage={currentTheme.resetPasswordSuccessImage}
      successTitle={t('Login.ResetPasswordConfirmation.successTitle')}
      successText={t('Login.ResetPasswordConfirmation.successText')}
      confirmButtonText={t(error ? 'goToHome' : 'Login.ResetPasswordConfirmation.confirmButton')}
      confirmButtonAction={() => leaveResetPage(Boolean(error))}
    />
  );
}

export function ChangePasswordSuccess() {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => pageErrorSelector(state, 'changePassword'));
  return (
    <SuccessPage
      error={error}
      pageTitle={t('changePasswordSuccess.title')}
      successImage={currentTheme.resetPasswordSuccessImage}
      successTitle={t('changePasswordSuccess.subtitle')}
      successText={t('changePasswordSuccess.text')}
      confirmButtonText={t(error ? 'goToHome' : 'backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}
