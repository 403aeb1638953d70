import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, CS, EmphasizedSubText, Link, Text, useThemeColors } from '@/kit';

import { useCountdown } from './useCountdown';

const SECONDS_BEFORE_RESEND = 60;

export interface ResendAreaProps {
  onResend: () => void;
  onChangeEmail: () => void;
}

export function ResendArea({ onResend, onChangeEmail }: ResendAreaProps) {
  const { secondsLeft, restart } = useCountdown(SECONDS_BEFORE_RESEND);
  const emphasis = [styles.emphasis, { color: brandTextColor(useThemeColors().dark) }];

  function resend() {
    restart();
    onResend();
  }

  if (secondsLeft > 0) {
    return (
      <EmphasizedSubText
        gray
        text={t('SignUp.ValidateEmail.waitToResend', { value: secondsLeft })}
        style={styles.text}
        emphStyle={emphasis}
      />
    );
  }
  return (
    <View>
      <Text gray style={styles.text}>
        {t('SignUp.ValidateEmail.didntReceiveCode')}
      </Text>
      <View style={styles.links}>
        <Link text={t('SignUp.ValidateEmail.resend')} onPress={resend} style={[styles.text, emphasis]} />
        <Text gray style={styles.text}>
          {t('or')}
        </Text>
        <Link text={t('SignUp.ValidateEmail.changeEmail')} onPress={onChangeEmail} style={[styles.text, emphasis]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { ...CS.textUppercase, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  // Digits of equal width keep the text still during the countdown.
  emphasis: { ...CS.textBold, fontVariant: ['tabular-nums'] },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: 8 },
});
