import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, CS, Link, StepProgressBar, SubmitButton, useThemeColors } from '@/kit';
import { clearSubmitErrors, fieldValueSelector, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { FormPage, LoginForm, LogoPage } from '../../components';
import type { Credentials } from '../../state';
import { withPrintableEmail } from '../withPrintableEmail';

interface CreateAccountViewProps {
  form: FormName<Credentials>;
  onSubmit: (values: Credentials) => void;
  isLoading: boolean;
  /** Without it the page has no link to the sign-in. */
  goToLoginPage?: () => void;
  /** The customer's progress in a flow. With it, the page has no picture. */
  progress?: { step: number; total: number };
}

const CONTENT_HEIGHT = 410;

/**
 * Always empty: a customer who comes back from the code page finds her values in the open form, and the next customer
 * must not see them.
 */
const initialValues: Credentials = { email: '', password: '' };

function validate(values: Credentials) {
  const { email, password } = withPrintableEmail(values);
  return { email: ValidationService.validateEmail(email), password: ValidationService.validatePassword(password) };
}

/** Removes a refusal such as "This email already has an account" as soon as the customer changes the address. */
function useRefusalUntilEmailChanges(form: FormName<Credentials>) {
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => fieldValueSelector(state, form, 'email'));
  useEffect(() => void dispatch(clearSubmitErrors(form)), [dispatch, form, email]);
}

export function CreateAccountView(props: CreateAccountViewProps) {
  const { form, onSubmit, isLoading, goToLoginPage, progress } = props;
  const linkColor = brandTextColor(useThemeColors().dark);
  const { handleSubmit, valid, error } = useForm(form, {
    initialValues,
    validate,
    onSubmit(values) {
      // A second request would mail a second code.
      if (isLoading) return;
      Keyboard.dismiss();
      onSubmit(withPrintableEmail(values));
    },
  });
  useRefusalUntilEmailChanges(form);

  const fields = (
    <LoginForm form={form} during="createAccount" withPasswordStrength handleSubmit={handleSubmit} formError={error} />
  );
  const footer = (
    <>
      <SubmitButton text={t('next')} valid={valid} isLoading={isLoading} onPress={handleSubmit} />
      {goToLoginPage && (
        <Link
          emphasizeSubText
          text={`${t('haveAnAccount')} **${t('signInText')}**`}
          onPress={goToLoginPage}
          activeOpacity={0.6}
          style={styles.link}
          emphStyle={[styles.signIn, { color: linkColor }]}
        />
      )}
    </>
  );

  return progress ? (
    <FormPage progress={<StepProgressBar {...progress} />} title={t('registerWithZorbik')} footer={footer}>
      {fields}
    </FormPage>
  ) : (
    <LogoPage title={t('registerWithZorbik')} contentHeight={CONTENT_HEIGHT} footer={footer}>
      {fields}
    </LogoPage>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: 14 },
  signIn: { ...CS.textBold, ...CS.textUppercase, textDecorationLine: 'none' },
});
