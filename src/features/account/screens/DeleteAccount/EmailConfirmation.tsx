import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { FieldDialog, HoshiInput } from '@/kit';
import { Field, fieldValueSelector, ruleErrorsSelector, useForm, type FormName } from '@/services/forms';
import { useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { customerEmailSelector } from '../../state';

interface Values {
  email: string;
}

const deleteAccountForm: FormName<Values> = 'deleteAccount';

const validate = ({ email }: Values) => ({ email: ValidationService.validateEmail(email) });

interface EmailConfirmationProps {
  opened: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Lets through only whoever types the login address exactly. What is typed goes nowhere. */
export function EmailConfirmation({ opened, onConfirm, onCancel }: EmailConfirmationProps) {
  const { handleSubmit, dirty } = useForm(deleteAccountForm, {
    initialValues: { email: '' },
    validate,
    onSubmit: onConfirm,
  });
  const email = useAppSelector(state => fieldValueSelector(state, deleteAccountForm, 'email'));
  const formatError = useAppSelector(state => ruleErrorsSelector(state, deleteAccountForm).fields.email);
  const loginEmail = useAppSelector(customerEmailSelector);

  const isSameValidEmail = Boolean(email) && email === loginEmail;
  const problem = formatError ?? (isSameValidEmail ? undefined : t('deleteAccount.emailMismatch'));

  return (
    <FieldDialog
      visible={opened}
      glyph="wrong"
      title={t('deleteAccount.confirm')}
      text={t('deleteAccount.confirmEmail')}
      message={dirty ? problem : undefined}
      confirmText={t('delete')}
      isDestructive
      disabled={!isSameValidEmail}
      onConfirm={handleSubmit}
      onCancel={onCancel}
    >
      <Field
        form={deleteAccountForm}
        name="email"
        component={HoshiInput}
        type="email"
        testID="emailField"
        aria-label={t('emailAddress')}
        placeholder="name@example.com"
        hideError
        returnKeyType="go"
        onSubmitEditing={() => isSameValidEmail && handleSubmit()}
        inputStyle={styles.input}
      />
    </FieldDialog>
  );
}

const styles = StyleSheet.create({ input: { textAlign: 'center' } });
