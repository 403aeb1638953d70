/*
 * Shows the form in which a customer replaces the old password with a new one, typed twice.
 * `useForm` holds the values under the form's name, runs `validate` on them and passes them to
 * `changePassword`. The return key leads from field to field through refs, and on the last field
 * it submits as the button does.
 */
import { useRef } from 'react';
import type { TextInput } from 'react-native';

import { t } from '@/i18n';
import { SubmitButton } from '@/kit';
import { Field, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useIsLoading } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { FormPage, PasswordInput } from '../../components';
import { changePassword } from '../../state';

interface Values {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
}

/**
 * `useForm` and the three fields must use the same name, as it ties the fields to these values and
 * their validation.
 */
const form: FormName<Values> = 'changePassword';

/**
 * A matching confirmation gives `false` instead of a text, which stands for no error. Two empty
 * fields also match, so the confirmation says nothing about an empty password.
 */
const validate = ({ oldPassword, newPassword, confirmPassword }: Values) => ({
  oldPassword: ValidationService.validatePresence(oldPassword),
  newPassword: ValidationService.validatePassword(newPassword),
  confirmPassword: confirmPassword !== newPassword && t('error.validation.passwordNotMatch'),
});

export function ChangePassword() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('changePassword');
  const newField = useRef<TextInput>(null);
  const confirmationField = useRef<TextInput>(null);
  const { handleSubmit, valid } = useForm(form, {
    initialValues: { oldPassword: '', newPassword: '', confirmPassword: '' },
    validate,
    // While a request is running, `isLoading` ends the expression early and no second one is sent.
    // The confirmation is left out, since it matters only to `validate`.
    onSubmit: ({ oldPassword, newPassword }) => isLoading || dispatch(changePassword({ oldPassword, newPassword })),
  });

  return (
    <FormPage
      title={t('changePassword')}
      footer={<SubmitButton text={t('changePassword')} valid={valid} isLoading={isLoading} onPress={handleSubmit} />}
    >
      <Field
        form={form}
        name="oldPassword"
        component={PasswordInput}
        inlineLabel
        placeholder={t('oldPassword')}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => newField.current?.focus()}
      />
      <Field
        form={form}
        name="newPassword"
        component={PasswordInput}
        ref={newField}
        isNew
        withStrength
        inlineLabel
        placeholder={t('newPassword')}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmationField.current?.focus()}
      />
      <Field
        form={form}
        name="confirmPassword"
        component={PasswordInput}
        ref={confirmationField}
        isNew
        inlineLabel
        placeholder={t('confirmPassword')}
        returnKeyType="go"
        onSubmitEditing={() => handleSubmit()}
      />
    </FormPage>
  );
}
