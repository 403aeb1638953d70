import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import {
  FooterPage,
  FullButton,
  Heading,
  HelpModal,
  IconRound,
  SecondaryFullButton,
  SIZE,
  Text,
  useThemeColors,
} from '@/kit';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

/** The platform didn't validate the identity, so an agent will look at it. */
export function IdVerificationFailed() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  return (
    <FooterPage
      contentContainerStyle={styles.message}
      footer={
        <>
          <FullButton gradient text={t('backToHome')} onPress={() => dispatch(resetToDashboard())} />
          <SecondaryFullButton text={t('getHelp')} onPress={() => setIsHelpOpen(true)} />
        </>
      }
    >
      <IconRound name="wrong" size={51} bgSize={94} bgColor={colors.textLightGray} style={styles.glyph} />
      <Heading size={20} textAlign="center">
        {t('SignUp.ConfirmPersonalInfo.idVerificationFailed.subtitle')}
      </Heading>
      <Text gray size={15} textAlign="center" style={styles.text}>
        {t('SignUp.ConfirmPersonalInfo.idVerificationFailed.description')}
      </Text>
      <HelpModal visible={isHelpOpen} press={() => setIsHelpOpen(false)} />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  glyph: { marginBottom: 16 },
  text: { lineHeight: SIZE(22, 'text') },
});
