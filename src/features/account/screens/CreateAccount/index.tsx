import type { ActionCreatorWithPayload } from '@reduxjs/toolkit';

import { AppConfig } from '@/config';
import { useActivationProgress, useOrderProgress } from '@/features/ordering/components';
import {
  triggerEmailValidation,
  triggerEmailValidationDuringActivate,
  triggerEmailValidationDuringOrderSIM,
} from '@/features/ordering/state';
import type { OperationKey } from '@/services/loadingStatus';
import { back, navigate } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

import type { Credentials } from '../../state';
import { CreateAccountView } from './CreateAccountView';

/** The form's name is also its loading key. */
function useCreateStep(form: OperationKey, submit: ActionCreatorWithPayload<Credentials>) {
  const dispatch = useAppDispatch();
  return {
    form,
    isLoading: useIsLoading(form),
    onSubmit: (values: Credentials) => dispatch(submit(values)),
  };
}

export function CreateAccount() {
  return (
    <CreateAccountView
      {...useCreateStep('createAccount', triggerEmailValidation)}
      goToLoginPage={AppConfig.canAddLines ? () => navigate('authDuringSignUp') : undefined}
    />
  );
}

export function CreateAccountDuringOrderSIM() {
  return (
    <CreateAccountView
      {...useCreateStep('createAccountDuringOrderSIM', triggerEmailValidationDuringOrderSIM)}
      progress={useOrderProgress('account')}
      goToLoginPage={AppConfig.canAddLines ? () => navigate('authDuringOrderSIM') : undefined}
    />
  );
}

export function CreateAccountDuringActivate() {
  return (
    <CreateAccountView
      {...useCreateStep('createAccountDuringActivate', triggerEmailValidationDuringActivate)}
      progress={useActivationProgress('plan')}
      goToLoginPage={back}
    />
  );
}
