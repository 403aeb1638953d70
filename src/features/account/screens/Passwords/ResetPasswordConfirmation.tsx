import { t } from '@/i18n';
import { SubmitButton } from '@/kit';
import { useForm, type FormName } from '@/services/forms';
import type { ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch, useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { FormPage, LoginForm } from '../../components';
import { resetPasswordRequest } from '../../state';

const newPasswordForm: FormName<{ password: string }> = 'resetPasswordConfirmation';

const validate = ({ password }: { password: string }) => ({ password: ValidationService.validatePassword(password) });

/** The page for a new password, which the link in the mail opens. */
export function ResetPasswordConfirmation({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('resetPasswordConfirmation');
  const token = textOrNone(route.params?.token) ?? '';
  const { handleSubmit, valid } = useForm(newPasswordForm, {
    initialValues: { password: '' },
    validate,
    // The link works once: a second request would end on the failure page although the first succeeded.
    onSubmit: values => isLoading || dispatch(resetPasswordRequest(values, token)),
  });

  const footer = (
    <SubmitButton
      text={t('Login.ResetPasswordConfirmation.confirm')}
      valid={valid}
      // The button is never disabled, as a press shows what is wrong with the password.
      disabled={false}
      isLoading={isLoading}
      onPress={handleSubmit}
    />
  );

  return (
    <FormPage footer={footer} description={t('Login.ResetPasswordConfirmation.subtitle')}>
      <LoginForm
        form={newPasswordForm}
        during="resetPassword"
        withoutEmailField
        withPasswordStrength
        handleSubmit={handleSubmit}
      />
    </FormPage>
  );
}
