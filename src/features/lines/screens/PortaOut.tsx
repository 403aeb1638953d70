import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { FooterPage, FullButton, Icon, LinkedText, usePageStart, useThemeColors } from '@/kit';
import { resetToHome } from '@/services/navigation';
import { openWebPage } from '@/services/openWebPage';
import { useAppDispatch } from '@/services/store';

const wordingOf = (address: string) => (address === AppConfig.PORT_OUT_URL ? t('PortaOut.here') : undefined);

/** Confirms a choice that the customer made outside the app. The text may contain links, from a label file. */
function PortaOutPage({ text }: { text: string }) {
  const { colors } = useThemeColors();
  const dispatch = useAppDispatch();
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={<FullButton gradient text={t('backToHome')} onPress={() => dispatch(resetToHome())} />}
    >
      <Icon name="check-rounded" size={40} color={colors.textPrimary} />
      <LinkedText
        // The page has no header, so this text is its heading.
        {...usePageStart()}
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
