import { isLoggedInSelector } from '@/features/account/state';
import { goToNextActivationPage, startActivation } from '@/features/activation/state';
import { t } from '@/i18n';
import { navigate, resetToDashboard, resetToHome, resetToWelcomeScreen, useBackKey } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { useActivationProgress, useOrderProgress } from '../../components/progress';
import { openPageAfterAccount } from '../../state';
import { SignUpSuccessView } from './SignUpSuccessView';

export function SignUpSuccess() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);

  // The account exists, but the automatic sign-in has failed. So the customer signs in herself.
  function goToSignIn() {
    dispatch(resetToWelcomeScreen());
    navigate('login');
  }
  function activate() {
    // From the activation, the way back leads to the home page, not to this page.
    dispatch(resetToHome());
    dispatch(startActivation({ purpose: 'newLine' }));
  }
  const goHome = isLoggedIn ? () => dispatch(resetToDashboard()) : goToSignIn;
  useBackKey(goHome);

  return (
    <SignUpSuccessView
      text={t('SignUp.success.welcome')}
      buttonText={t('activate')}
      isLoading={useIsLoading('initSignUp')}
      onContinue={activate}
      onGoHome={goHome}
    />
  );
}

export function SignUpSuccessDuringOrderSIM() {
  const dispatch = useAppDispatch();
  return (
    <SignUpSuccessView
      progress={useOrderProgress('account')}
      text={t('SignUp.success.continueSIMOrder')}
      buttonText={t('next')}
      onContinue={() => dispatch((_, getState) => openPageAfterAccount(getState()))}
    />
  );
}

export function SignUpSuccessDuringActivate() {
  const dispatch = useAppDispatch();
  return (
    <SignUpSuccessView
      progress={useActivationProgress('plan')}
      text={t('SignUp.success.continueActivate')}
      buttonText={t('next')}
      onContinue={() => dispatch(goToNextActivationPage())}
    />
  );
}
