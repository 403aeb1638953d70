import type { ActionCreatorWithPayload } from '@reduxjs/toolkit';

import { clearSubmitErrors } from '@/services/forms';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { useActivationProgress, useOrderProgress } from '../../components/progress';
import {
  emailSelector,
  resendEmail,
  validateEmail,
  validateEmailDuringActivate,
  validateEmailDuringOrderSIM,
  validateEmailForm,
  type MailedCode,
} from '../../state';
import { ValidateEmailView } from './ValidateEmailView';

function useCodeStep(submit: ActionCreatorWithPayload<MailedCode>, createRoute: RouteName) {
  const dispatch = useAppDispatch();
  return {
    email: useAppSelector(emailSelector),
    isLoading: useIsLoading('validateEmail'),
    onSubmit: (values: MailedCode) => dispatch(submit(values)),
    // The error message belongs to the code as it was before this edit.
    onEdit: () => dispatch(clearSubmitErrors(validateEmailForm)),
    onResend: () => dispatch(resendEmail()),
    onChangeEmail: () => navigate(createRoute),
  };
}

export function ValidateEmail() {
  return <ValidateEmailView {...useCodeStep(validateEmail, 'createAccount')} />;
}

export function ValidateEmailDuringOrderSIM() {
  const step = useCodeStep(validateEmailDuringOrderSIM, 'createAccountDuringOrderSIM');
  return <ValidateEmailView {...step} progress={useOrderProgress('account')} />;
}

export function ValidateEmailDuringActivate() {
  const step = useCodeStep(validateEmailDuringActivate, 'createAccountDuringActivate');
  return <ValidateEmailView {...step} progress={useActivationProgress('plan')} />;
}
