import { useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { t } from '@/i18n';
import { ErrorText } from '@/kit';
import { Field, type FormName } from '@/services/forms';

import { EmailInput, MESSAGE_ROOM, PasswordInput } from './inputs';

interface LoginFormProps {
  /** Its fields are "email" and "password". */
  form: FormName;
  /** The flow. In any but "login" the password is a new one. */
  during: string;
  /** The password field's "go" key. */
  handleSubmit: () => void;
  withoutEmailField?: boolean;
  withPasswordStrength?: boolean;
  /** Of the e-mail field. */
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
        // The form's message takes the room that is kept for the field's.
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
  // Its second line reaches into the margin of what follows, so that the button stays under the finger.
  message: { minHeight: MESSAGE_ROOM + 6, paddingTop: 4, marginBottom: -6 },
});
