import { t } from '@/i18n';
import { FieldDialog } from '@/kit';
import { useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { customerEmailSelector } from '../../state';
import { printableEmail } from '../withPrintableEmail';

interface EmailConfirmationProps {
  opened: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/**
 * Makes the customer type her login address before she goes on. The app only compares the text, and doesn't send it.
 */
export function EmailConfirmation({ opened, onConfirm, onCancel }: EmailConfirmationProps) {
  const loginEmail = useAppSelector(customerEmailSelector);

  function validate(typed: string) {
    const email = printableEmail(typed);
    return ValidationService.validateEmail(email) || (email !== loginEmail && t('deleteAccount.emailMismatch'));
  }

  return (
    <FieldDialog
      visible={opened}
      glyph="wrong"
      title={t('deleteAccount.confirm')}
      text={t('deleteAccount.confirmEmail')}
      form="deleteAccount"
      validate={validate}
      field={{
        type: 'email',
        testID: 'emailField',
        'aria-label': t('emailAddress'),
        placeholder: 'name@example.com',
        inputStyle: { textAlign: 'center' },
      }}
      confirmText={t('delete')}
      isDestructive
      onConfirm={onConfirm}
      onCancel={onCancel}
    />
  );
}
