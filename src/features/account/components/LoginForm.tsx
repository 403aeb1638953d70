import { useRef } from 'react';
import { View, type TextInput } from 'react-native';

import { t } from '@/i18n';
import { CS, ErrorText } from '@/kit';
import { Field, type FormName } from '@/services/forms';

import { EmailInput, PasswordInput } from './inputs';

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
        {...(!!formError && !withPasswordStrength && { wrapperContainerStyle: CS.mb5 })}
        formError={formError}
        returnKeyType="go"
        onSubmitEditing={() => handleSubmit()}
      />
      {!withPasswordStrength && <ErrorText text={formError} />}
    </View>
  );
}
