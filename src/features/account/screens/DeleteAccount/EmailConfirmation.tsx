import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { ConfirmationDialog, HoshiInput, Text, useThemeColors } from '@/kit';
import { Field, fieldValueSelector, ruleErrorsSelector, useForm, type FormName } from '@/services/forms';
import { useAppSelector, useIsLoading } from '@/services/store';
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
  const { colors } = useThemeColors();
  const { handleSubmit, dirty } = useForm(deleteAccountForm, {
    initialValues: { email: '' },
    validate,
    onSubmit: onConfirm,
  });
  const email = useAppSelector(state => fieldValueSelector(state, deleteAccountForm, 'email'));
  const formatError = useAppSelector(state => ruleErrorsSelector(state, deleteAccountForm).fields.email);
  const loginEmail = useAppSelector(customerEmailSelector);
  const isDeleting = useIsLoading('deleteAccount');

  const isSameValidEmail = Boolean(email) && email === loginEmail;
  const problem = formatError ?? (isSameValidEmail ? undefined : t('deleteAccount.emailMismatch'));

  return (
    <ConfirmationDialog
      opened={opened}
      icon="wrong"
      iconSize={30}
      iconBackground={currentTheme.gradient.pastelBlue}
      title={t('deleteAccount.confirm')}
      confirmContent={
        <Text aria-live="polite" size={12} color={colors.linePrimary}>
          {/* The blank keeps the line's room, so that the buttons stay where they are. */}
          {(dirty && problem) || '\u00a0'}
        </Text>
      }
      confirmText="delete"
      disabled={!isSameValidEmail}
      isLoading={isDeleting}
      hideModalLoading
      confirm={handleSubmit}
      cancel={onCancel}
    >
      <Text gray textAlign="center" mb={4} style={styles.instruction}>
        {t('deleteAccount.confirmEmail')}
      </Text>
      <Field
        form={deleteAccountForm}
        name="email"
        component={HoshiInput}
        type="email"
        testID="emailField"
        aria-label={t('emailAddress')}
        placeholder="name@example.com"
        white
        hideError
        returnKeyType="go"
        onSubmitEditing={() => isSameValidEmail && handleSubmit()}
        inputStyle={styles.input}
      />
    </ConfirmationDialog>
  );
}

const styles = StyleSheet.create({ instruction: { lineHeight: 21 }, input: { textAlign: 'center' } });
