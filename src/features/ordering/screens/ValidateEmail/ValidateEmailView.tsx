import { StyleSheet, View } from 'react-native';

import { FormPage } from '@/features/account/components';
import { t } from '@/i18n';
import { DigitsInput, ErrorText, StepProgressBar, SubmitButton, Text } from '@/kit';
import { digitsOf } from '@/services/format/digits';
import { Field, useForm } from '@/services/forms';
import { ValidationService } from '@/services/validation';

import type { Progress } from '../../components/progress';
import { validateEmailForm, type MailedCode } from '../../state';
import { ResendArea, type ResendAreaProps } from './ResendArea';

interface ValidateEmailViewProps extends ResendAreaProps {
  email: string;
  isLoading: boolean;
  onSubmit: (values: MailedCode) => void;
  onEdit: () => void;
  progress?: Progress;
}

const CODE_LENGTH = 6;

const validate = ({ code }: MailedCode) => ({ formError: ValidationService.validateCode(code) });

export function ValidateEmailView(props: ValidateEmailViewProps) {
  const { email, isLoading, onSubmit, onEdit, progress } = props;
  const { handleSubmit, valid, submitFailed, error } = useForm(validateEmailForm, {
    initialValues: { code: '' },
    validate,
    // The return key still submits while the button shows its spinner.
    onSubmit: values => isLoading || onSubmit(values),
  });

  return (
    <FormPage showsEnd progress={progress && <StepProgressBar {...progress} />}>
      <View style={styles.message}>
        <ErrorText textAlign="center" text={submitFailed ? error : undefined} />
      </View>
      <Text gray size={15} textAlign="center">
        {t('SignUp.ValidateEmail.text')}
      </Text>
      <Text bold size={16} mt={4} mb={20} textAlign="center">
        {email}
      </Text>
      <Field
        form={validateEmailForm}
        name="code"
        component={DigitsInput}
        normalize={digitsOf}
        aria-label={t('SignUp.ValidateEmail.code')}
        type="digits"
        maxLength={CODE_LENGTH}
        autoFocus
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        returnKeyType="go"
        blurOnSubmit={false}
        onChangeText={onEdit}
        onSubmitEditing={() => handleSubmit()}
      />
      <SubmitButton
        text={t('verify')}
        valid={valid}
        isLoading={isLoading}
        onPress={handleSubmit}
        marginStyle={styles.button}
      />
      <ResendArea onResend={props.onResend} onChangeEmail={props.onChangeEmail} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Leaves room for two lines, so that nothing moves when a message appears.
  message: { minHeight: 46, justifyContent: 'flex-end', paddingBottom: 12 },
  button: { marginTop: 24, marginBottom: 20 },
});
