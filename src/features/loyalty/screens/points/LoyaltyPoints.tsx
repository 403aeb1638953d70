import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  CS,
  EmphasizedSubText,
  FooterPage,
  FullButton,
  Heading,
  Illustration,
  Link,
  SIZE,
  useThemeColors,
} from '@/kit';
import { showWebPage } from '@/services/openWebPage';

// The address is in the text tables, as each language has its own page.
const learnMore = () => showWebPage(t('LoyaltyPoints.loyaltyLink'));

/** Explains how the customer earns points. */
export function LoyaltyPoints() {
  const { colors } = useThemeColors();
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={<FullButton gradient text={t('LoyaltyPoints.learnMore')} onPress={learnMore} />}
    >
      <Illustration source={currentTheme.loyaltyPoints} side={244} />
      <Heading size={20} textAlign="center">
        {t('LoyaltyPoints.subtitle')}
      </Heading>
      <EmphasizedSubText gray text={t('LoyaltyPoints.text')} style={styles.text} />
      <Link
        text={t('LoyaltyPoints.subtitle2')}
        onPress={learnMore}
        style={[CS.textBold, styles.link, { color: colors.textPrimary }]}
      />
      <EmphasizedSubText gray text={t('LoyaltyPoints.description1')} style={[styles.text, styles.answer]} />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  text: { textAlign: 'center', lineHeight: SIZE(21, 'text') },
  link: { fontSize: SIZE(16, 'text') },
  // The link's touch area already adds space above this text.
  answer: { marginTop: -12 },
});
