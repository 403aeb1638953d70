import type { ActionCreatorWithPayload } from '@reduxjs/toolkit';

import { clearSubmitErrors } from '@/services/forms';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  emailSelector,
  resendEmail,
  orderStepsSelector,
  validateEmail,
  validateEmailDuringActivate,
  validateEmailDuringOrderSIM,
  validateEmailForm,
  type MailedCode,
} from '../../state';
import { useActivationSteps } from '../../components/useActivationSteps';
import { ValidateEmailView } from './ValidateEmailView';

function useCodeStep(submit: ActionCreatorWithPayload<MailedCode>, createRoute: RouteName) {
  const dispatch = useAppDispatch();
  return {
    email: useAppSelector(emailSelector),
    isLoading: useIsLoading('validateEmail'),
    onSubmit: (values: MailedCode) => dispatch(submit(values)),
    // The refusal was that of other digits.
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
  const total = useAppSelector(orderStepsSelector);
  return <ValidateEmailView {...step} progress={{ step: 2, total }} />;
}

export function ValidateEmailDuringActivate() {
  const step = useCodeStep(validateEmailDuringActivate, 'createAccountDuringActivate');
  return <ValidateEmailView {...step} progress={{ step: 2, total: useActivationSteps() }} />;
}
