import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { CS, FooterPage, FullButton, Heading, Text } from '@/kit';
import { navigate, type ScreenProps } from '@/services/navigation';

const allSteps = ['step1', 'step2', 'step3', 'step4', 'step5'] as const;
const shortSteps = ['step1', 'step3Short', 'step4'] as const;

type Step = (typeof allSteps | typeof shortSteps)[number];

function StepRow({ step, position }: { step: Step; position: number }) {
  const picture = currentTheme.requiredToActivateSim.images[step === 'step3Short' ? 'step3' : step];
  return (
    <View role="listitem" style={styles.row}>
      <Image aria-hidden source={picture} style={styles.picture} />
      <View style={CS.flex}>
        <Text bold gray size={15}>
          {t('SignUp.RequiredToActivateSim.steps.label', { step: position })}
          {t(`SignUp.RequiredToActivateSim.steps.${step}.title`)}
        </Text>
        <Text gray size={13} mt={4}>
          {t(`SignUp.RequiredToActivateSim.steps.${step}.description`)}
        </Text>
      </View>
    </View>
  );
}

export function RequiredToActivateSim({ route }: ScreenProps) {
  const steps: readonly Step[] = route.params?.shortInfo === true ? shortSteps : allSteps;
  return (
    <FooterPage
      footer={
        <FullButton
          gradient
          text={t('SignUp.RequiredToActivateSim.getStarted')}
          onPress={() => navigate('eSIMCompatibility')}
        />
      }
    >
      <Heading gray size={18} mt={8} mb={24}>
        {t('SignUp.RequiredToActivateSim.youWillNeed')}
      </Heading>
      <View role="list" style={styles.steps}>
        {steps.map((step, index) => (
          <StepRow key={step} step={step} position={index + 1} />
        ))}
      </View>
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  steps: { gap: 22 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 58, height: 58 },
});
