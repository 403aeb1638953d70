import { useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { t } from '@/i18n';
import { ErrorText } from '@/kit';
import { Field, type FormName } from '@/services/forms';

import { EmailInput, MESSAGE_ROOM, PasswordInput } from './inputs';

interface LoginFormProps {
  /** A form with the fields "email" and "password". */
  form: FormName;
  /** The flow that the form belongs to. In all but "login", the customer chooses a new password. */
  during: string;
  /** Called when the customer presses "go" on the keyboard of the password field. */
  handleSubmit: () => void;
  withoutEmailField?: boolean;
  withPasswordStrength?: boolean;
  /** Whether the e-mail field gets the focus at first. */
  autoFocus?: boolean;
  formError?: string;
}

export function LoginForm(props: LoginFormProps) {
  const { form, during, handleSubmit, withoutEmailField, withPasswordStrength, autoFocus, formError } = props;
  const showsFormError = !!formError && !withPasswordStrength;
  const password = useRef<TextInput>(null);
  return (
    <View>
      {!withoutEmailField && (
        <Field
          form={form}
          name="email"
          component={EmailInput}
          autoFocus={autoFocus}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => password.current?.focus()}
        />
      )}
      <Field
        form={form}
        name="password"
        component={PasswordInput}
        ref={password}
        placeholder={t('password')}
        isNew={during !== 'login'}
        withStrength={withPasswordStrength}
        // The form's message takes the space that is otherwise kept for the field's own message.
        {...(showsFormError && { wrapperContainerStyle: null })}
        formError={formError}
        returnKeyType="go"
        onSubmitEditing={() => handleSubmit()}
      />
      {showsFormError && (
        <View style={styles.message}>
          <ErrorText text={formError} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A second line takes its space from the margin below, so that the button doesn't move away from the customer's
  // finger.
  message: { minHeight: MESSAGE_ROOM + 6, paddingTop: 4, marginBottom: -6 },
});
