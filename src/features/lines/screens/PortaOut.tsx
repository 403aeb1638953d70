import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { FooterPage, Icon, LinkedText, useThemeColors } from '@/kit';
import { openWebPage } from '@/services/openWebPage';

const wordingOf = (address: string) => (address === AppConfig.PORT_OUT_URL ? t('PortaOut.here') : undefined);

/** Acknowledges a choice that was made outside the app, and ends the visit. A label file may give its text links. */
function PortaOutPage({ text }: { text: string }) {
  const { colors } = useThemeColors();
  return (
    <FooterPage contentContainerStyle={styles.page}>
      <Icon name="check-rounded" size={40} color={colors.textPrimary} />
      <LinkedText
        // The page has no header, and this is all that it says.
        role="heading"
        aria-level={1}
        gray
        size={20}
        textAlign="center"
        text={text}
        wordingOf={wordingOf}
        onPressLink={openWebPage}
        style={styles.text}
      />
    </FooterPage>
  );
}

export const Accepted = () => <PortaOutPage text={t('PortaOut.accepted')} />;

export const Refused = () => <PortaOutPage text={t('PortaOut.refused')} />;

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: 20 },
  text: { lineHeight: 30 },
});
