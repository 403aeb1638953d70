import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { isLoggedInSelector } from '@/features/account/state';
import { RequiredItem } from '@/features/activation/components';
import { addOptionToNewOffer, newOfferOptionsSelector } from '@/features/plans/state';
import { t } from '@/i18n';
import {
  Button,
  CS,
  FooterPage,
  Heading,
  IconRound,
  StepProgressBar,
  Text,
  useThemeColors,
  type GlyphName,
} from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { useOrderProgress } from '../components/progress';
import { initializeSignUp, orderStepsSelector, setSignUpIsLoggedIn, type OrderStep } from '../state';

interface StartCardProps {
  kind: 'freeSIM' | 'diyPlan';
  glyph: GlyphName;
  disabled?: boolean;
  onPress: () => void;
}

function StartCard({ kind, glyph, ...press }: StartCardProps) {
  const { colors } = useThemeColors();
  return (
    <Button
      {...press}
      activeOpacity={0.7}
      style={[styles.card, { backgroundColor: colors.card }, press.disabled && styles.off]}
    >
      <IconRound gradient name={glyph} size={26} bgSize={52} bgColor={currentTheme.gradient.pastelBlue} />
      <Text bold gray mt={4} textAlign="center" style={CS.textUppercase}>
        {t(`SignUp.RequiredToSignUp.${kind}.title`)}
      </Text>
      <Text gray size={12} textAlign="center">
        {t(`SignUp.RequiredToSignUp.${kind}.desc`)}
      </Text>
    </Button>
  );
}

const STEPS = {
  line: { icon: 'registersim', text: 'step1Title' },
  account: { icon: 'registerlogin', text: 'step2Title' },
  delivery: { icon: 'otw', text: 'step3Title' },
  checkout: { icon: 'pay', text: 'step4Title' },
} as const satisfies Record<OrderStep, { icon: GlyphName; text: string }>;

function Step({ step, position, isLast }: { step: OrderStep; position: number; isLast: boolean }) {
  const { icon, text } = STEPS[step];
  const words = t(`SignUp.RequiredToSignUp.steps.${text}`);
  return (
    <RequiredItem
      number={String(position)}
      icon={icon}
      noLine={isLast}
      // Part of this text is emphasized.
      {...(step === 'checkout' ? { emphasizedSubText: words } : { title: words })}
    />
  );
}

export function RequiredToSignUp() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const steps = useAppSelector(orderStepsSelector);
  const options = useAppSelector(newOfferOptionsSelector);
  const isFocused = useIsFocused();

  // The session may resume after a link has opened this page. On the later pages, the number of steps stays the same.
  useLayoutEffect(() => {
    if (isFocused) dispatch(setSignUpIsLoggedIn(isLoggedIn));
  }, [dispatch, isFocused, isLoggedIn]);

  function choosePlan() {
    dispatch(initializeSignUp());
    dispatch(addOptionToNewOffer(null, options));
    navigate('recommendedPlan');
  }

  return (
    <FooterPage>
      <Heading gray size={18} mb={12} textAlign="center">
        {t('SignUp.RequiredToSignUp.youWill', { no: steps.length })}
      </Heading>
      {steps.map((step, index) => (
        <Step key={step} step={step} position={index + 1} isLast={index === steps.length - 1} />
      ))}
      <Heading gray size={18} mt={8} textAlign="center">
        {t('SignUp.RequiredToSignUp.title')}
      </Heading>
      <StepProgressBar above {...useOrderProgress()} />
      <View style={styles.cards}>
        <StartCard kind="freeSIM" glyph="sim-card" disabled onPress={() => {}} />
        <StartCard kind="diyPlan" glyph="chooseaplan_slider" onPress={choosePlan} />
      </View>
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: 14, marginTop: 8 },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    padding: 14,
    borderRadius: 10,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
  off: { opacity: 0.3 },
});
