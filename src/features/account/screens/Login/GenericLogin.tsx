import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, CS, FullButton, Link, StepProgressBar, useThemeColors } from '@/kit';
import { useForm } from '@/services/forms';
import { navigate } from '@/services/navigation';
import { hasDeveloperTools } from '@/services/switches';
import { ValidationService } from '@/services/validation';

import { FormPage, LanguagePicker, LoginForm, LogoPage } from '../../components';
import { loginForm, type Credentials } from '../../state';
import { withPrintableEmail } from '../withPrintableEmail';
import { useCaptchaGate } from './useCaptchaGate';

interface GenericLoginProps {
  onSubmit: (values: Credentials) => void;
  isLoading: boolean;
  /** Without it the page has no link to the registration. */
  goToCreateAccount?: () => void;
  /** The customer's progress in a flow. With it, the page has no picture and no language picker. */
  progress?: { step: number; total: number };
}

const CONTENT_HEIGHT = 412;

const initialValues: Credentials = { email: '', password: '' };

function validate(values: Credentials) {
  const { email, password } = withPrintableEmail(values);
  return { email: ValidationService.validateEmail(email), password: ValidationService.validatePresence(password) };
}

export function GenericLogin({ onSubmit, isLoading, goToCreateAccount, progress }: GenericLoginProps) {
  const linkColor = brandTextColor(useThemeColors().dark);
  const form = useForm(loginForm, {
    initialValues,
    validate,
    onSubmit: values => onSubmit(withPrintableEmail(values)),
  });
  const gate = useCaptchaGate(form.handleSubmit);
  const isBusy = isLoading || gate.isChecking;

  function validateLogin() {
    if (!isBusy) void gate.pass();
  }

  const content = (
    <>
      <LoginForm form={loginForm} during="login" handleSubmit={validateLogin} formError={form.error} />
      <Link
        text={t('signInForgotPassword')}
        onPress={() => navigate('resetPassword')}
        activeOpacity={0.6}
        style={[styles.link, { color: linkColor }]}
        contentContainerStyle={styles.forgotten}
      />
      <View style={styles.actions}>
        <FullButton
          gradient
          text={t('signInText')}
          isLoading={isBusy}
          onPress={validateLogin}
          onLongPress={hasDeveloperTools() ? () => navigate('styleGuide') : undefined}
        />
        {goToCreateAccount && (
          <Link
            emphasizeSubText
            text={`${t('dontHaveAccount')} **${t('registerNow')}**`}
            onPress={goToCreateAccount}
            activeOpacity={0.6}
            style={styles.link}
            emphStyle={[styles.register, { color: linkColor }]}
          />
        )}
      </View>
    </>
  );

  if (progress) {
    return (
      <FormPage showsEnd progress={<StepProgressBar {...progress} />} title={t('loginToAccount')}>
        {content}
      </FormPage>
    );
  }
  return (
    <LogoPage title={t('WelcomeScreen.welcomeBack')} contentHeight={CONTENT_HEIGHT}>
      {content}
      <LanguagePicker />
    </LogoPage>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: 14 },
  forgotten: { alignSelf: 'flex-end' },
  actions: { flexGrow: 1, gap: 6, marginTop: 4, marginBottom: 4 },
  register: { ...CS.textBold, textDecorationLine: 'none' },
});
