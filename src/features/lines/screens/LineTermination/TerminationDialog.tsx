import { t } from '@/i18n';
import { FieldDialog } from '@/kit';
import { formatMNPPhone } from '@/services/format/digits';
import { useAppDispatch } from '@/services/store';

import { terminateLine } from '../../state';
import { typedNumberProblem } from './typedNumber';

interface TerminationDialogProps {
  visible: boolean;
  /** The current line's number. */
  number: string | null | undefined;
  onClose: () => void;
}

/** Terminates the current line once the customer has typed its number. */
export function TerminationDialog({ visible, number, onClose }: TerminationDialogProps) {
  const dispatch = useAppDispatch();

  function terminate() {
    onClose();
    dispatch(terminateLine());
  }

  return (
    <FieldDialog
      visible={visible}
      glyph="wrong"
      title={t('Dashboard.LineTermination.confirmTitle')}
      text={t('Dashboard.LineTermination.enterPhoneNumber')}
      form="terminateConfirmation"
      validate={typed => typedNumberProblem(typed, number)}
      field={{
        type: 'digits',
        format: formatMNPPhone,
        'aria-label': t('phoneNumber'),
        placeholder: t('Dashboard.LineTermination.example'),
        inputStyle: { textAlign: 'center' },
      }}
      confirmText={t('Dashboard.LineTermination.terminate')}
      isDestructive
      onConfirm={terminate}
      onCancel={onClose}
    />
  );
}
