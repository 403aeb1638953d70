import { AppConfig } from '@/config';
import { useActivationProgress, useOrderProgress } from '@/features/ordering/components';
import { back, navigate } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { loginDuringActivate, loginDuringSignUp, loginRequest } from '../../state';
import { GenericLogin } from './GenericLogin';

export function Login() {
  const dispatch = useAppDispatch();
  return (
    <GenericLogin
      isLoading={useIsLoading('login')}
      onSubmit={values => dispatch(loginRequest(values))}
      goToCreateAccount={() => navigate('signUp', { screen: 'createAccount' })}
    />
  );
}

/** The customer comes here from the registration page, so there is no link to it. */
export function LoginDuringSignUp() {
  const dispatch = useAppDispatch();
  return <GenericLogin isLoading={useIsLoading('login')} onSubmit={values => dispatch(loginRequest(values))} />;
}

export function LoginDuringOrderSIM() {
  const dispatch = useAppDispatch();
  return (
    <GenericLogin
      progress={useOrderProgress('account')}
      isLoading={useIsLoading('loginDuringSignUp')}
      onSubmit={values => dispatch(loginDuringSignUp(values))}
      goToCreateAccount={back}
    />
  );
}

export function LoginDuringActivate() {
  const dispatch = useAppDispatch();
  const goToCreateAccount = () => navigate('createAccountDuringActivate');
  return (
    <GenericLogin
      progress={useActivationProgress('plan')}
      isLoading={useIsLoading('loginDuringActivate')}
      onSubmit={values => dispatch(loginDuringActivate(values))}
      goToCreateAccount={AppConfig.canCreateAccountDuringActivate ? goToCreateAccount : undefined}
    />
  );
}
