import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { FullButton, GradientPage, Heading, SecondaryFullButton, SIZE, StepProgressBar, Text, useFrame } from '@/kit';

interface SignUpSuccessViewProps {
  text: string;
  buttonText: string;
  onContinue: () => void;
  isLoading?: boolean;
  /** Without it the page offers no way home. */
  onGoHome?: () => void;
  progress?: { step: number; total: number };
}

/** On a low screen the picture gives way to the words. */
const PICTURE_SHARE = 0.3;

export function SignUpSuccessView(props: SignUpSuccessViewProps) {
  const { text, buttonText, onContinue, isLoading, onGoHome, progress } = props;
  const side = Math.min(SIZE(250), useFrame().height * PICTURE_SHARE);
  return (
    <GradientPage>
      <View style={styles.column}>
        {progress && <StepProgressBar {...progress} />}
        <ScrollView contentContainerStyle={styles.message}>
          <Image aria-hidden source={currentTheme.registerSuccessImage} style={{ width: side, height: side }} />
          <Heading size={20} textAlign="center">
            {t('congratulation')}
          </Heading>
          <Text gray size={15} textAlign="center" style={styles.text}>
            {text}
          </Text>
        </ScrollView>
        <FullButton gradient text={buttonText} isLoading={isLoading} onPress={onContinue} />
        {onGoHome && <SecondaryFullButton text={t('SignUp.FinalPage.goToHome')} onPress={onGoHome} />}
      </View>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 480, gap: 12, padding: 24, paddingTop: 16 },
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { lineHeight: SIZE(22, 'text') },
});
