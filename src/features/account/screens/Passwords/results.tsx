/*
 * Holds the two result pages that follow a password reset and a password change. Each reads the
 * error stored for its own request and hands it to `SuccessPage`; the same error decides the
 * button's text and where it leads.
 */
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector, type PageError } from '@/services/loadingStatus';
import { back, reset, resetToDashboard, resetToHome } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { offersSims } from '@/services/switches';

import { isLoggedInSelector } from '../../state';

/**
 * No error counts as no refusal, and neither does an error whose `isPending` is set.
 */
const isRefusal = (error?: PageError) => error !== undefined && !error.isPending;

/**
 * Builds a new list of routes, in which `welcome` comes before `login` if SIMs are offered.
 */
const openSignIn = () =>
  reset({ routes: offersSims() ? [{ name: 'welcome' }, { name: 'login' }] : [{ name: 'login' }] });

export function ResetPasswordConfirmationSuccess() {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => pageErrorSelector(state, 'resetPasswordConfirmation'));
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // The button offers sign-in only to a customer who is logged out and whose request wasn't
  // refused. A pending error while logged out therefore still leads to sign-in.
  const leadsHome = isLoggedIn || isRefusal(error);
  return (
    <SuccessPage
      error={error}
      pageTitle={t('resetPassword')}
      successImage={currentTheme.resetPasswordSuccessImage}
      successTitle={t('Login.ResetPasswordConfirmation.successTitle')}
      successText={t('Login.ResetPasswordConfirmation.successText')}
      confirmButtonText={t(leadsHome ? 'goToHome' : 'Login.ResetPasswordConfirmation.confirmButton')}
      confirmButtonAction={leadsHome ? () => dispatch(resetToHome()) : openSignIn}
    />
  );
}

/**
 * After a refusal the button goes back for another try; otherwise it resets to the dashboard. Text
 * and action test the same condition and must change together.
 */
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
      confirmButtonText={t(isRefusal(error) ? 'tryAgain' : 'backToHome')}
      confirmButtonAction={() => (isRefusal(error) ? back() : dispatch(resetToDashboard()))}
    />
  );
}
