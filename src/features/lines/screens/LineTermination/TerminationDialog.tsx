import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { FieldDialog, HoshiInput } from '@/kit';
import { formatMNPPhone } from '@/services/format/digits';
import { Field, resetForm, ruleErrorsSelector, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { terminateLine } from '../../state';
import { typedNumberProblem } from './typedNumber';

interface Values {
  phoneNo: string;
}

const terminationForm: FormName<Values> = 'terminateConfirmation';

interface TerminationDialogProps {
  visible: boolean;
  /** Of the current line. */
  number: string | null | undefined;
  onClose: () => void;
}

/** Ends the current line for whoever types its number. */
export function TerminationDialog({ visible, number, onClose }: TerminationDialogProps) {
  const dispatch = useAppDispatch();
  const problem = useAppSelector(state => ruleErrorsSelector(state, terminationForm).fields.phoneNo);

  function close() {
    onClose();
    dispatch(resetForm(terminationForm));
  }

  const { handleSubmit, valid, dirty } = useForm(terminationForm, {
    initialValues: { phoneNo: '' },
    validate: ({ phoneNo }) => ({ phoneNo: typedNumberProblem(phoneNo, number) }),
    onSubmit() {
      close();
      dispatch(terminateLine());
    },
  });

  return (
    <FieldDialog
      visible={visible}
      glyph="wrong"
      title={t('Dashboard.LineTermination.confirmTitle')}
      text={t('Dashboard.LineTermination.enterPhoneNumber')}
      message={dirty ? problem : undefined}
      confirmText={t('Dashboard.LineTermination.terminate')}
      isDestructive
      disabled={!valid}
      onConfirm={handleSubmit}
      onCancel={close}
    >
      <Field
        form={terminationForm}
        name="phoneNo"
        component={HoshiInput}
        format={formatMNPPhone}
        type="digits"
        aria-label={t('phoneNumber')}
        placeholder={t('Dashboard.LineTermination.example')}
        hideError
        returnKeyType="go"
        onSubmitEditing={handleSubmit}
        inputStyle={styles.input}
      />
    </FieldDialog>
  );
}

const styles = StyleSheet.create({ input: { textAlign: 'center' } });
