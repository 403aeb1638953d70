/*
 * Asks for an email address and requests a password reset for it. The return key and the button
 * both go through `handleSubmit`, so validation comes before the request either way.
 */
import { t } from '@/i18n';
import { FullButton } from '@/kit';
import { Field, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { EmailInput, FormPage } from '../../components';
import { resetPassword } from '../../state';
import { withPrintableEmail } from '../withPrintableEmail';

const resetPasswordForm: FormName<{ email: string }> = 'resetPassword';

export function ResetPassword() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('resetPassword');
  const { handleSubmit } = useForm(resetPasswordForm, {
    initialValues: { email: '' },
    // Validates the address as `withPrintableEmail` returns it, just as `onSubmit` sends it. With
    // the raw value here, the address checked could differ from the address sent.
    validate: values => ({ email: ValidationService.validateEmail(withPrintableEmail(values).email) }),
    // A press during a running request stops at `isLoading` and dispatches nothing.
    onSubmit: values => isLoading || dispatch(resetPassword(withPrintableEmail(values))),
  });

  return (
    <FormPage showsEnd description={t('forgotPassword.description')}>
      <Field
        form={resetPasswordForm}
        name="email"
        component={EmailInput}
        autoFocus
        returnKeyType="go"
        onSubmitEditing={() => handleSubmit()}
      />
      <FullButton
        text={t('resetPasswordBtn')}
        gradient
        isLoading={isLoading}
        onPress={handleSubmit}
        marginStyle={{ marginTop: 8 }}
      />
    </FormPage>
  );
}
