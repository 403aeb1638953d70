/*
 * Shows the balance from the store above the rules of the credits and a link to a help topic. The
 * code here fetches nothing and keeps no state of its own. The footer button navigates to
 * "creditWalletTopup", while the link dispatches openHelpTopic and learns through a loading flag
 * that the topic is being opened.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { balanceSelector } from '@/features/account/state';
import { openHelpTopic } from '@/features/help/state';
import { t } from '@/i18n';
import {
  ActivityIndicator,
  brandTextColor,
  CS,
  FooterPage,
  FullButton,
  Heading,
  Icon,
  Link,
  quietTextColor,
  Separator,
  SIZE,
  Text,
  useThemeColors,
} from '@/kit';
import { priceText } from '@/services/format/prices';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { WalletRules } from '../../components/WalletRules';

function FaqLine() {
  const dispatch = useAppDispatch();
  const { dark, colors } = useThemeColors();
  // The key must be the one under which openHelpTopic reports its loading. While the flag is set,
  // the link is disabled, so a second tap can't dispatch again.
  const isOpening = useIsLoading('openHelpTopic');
  return (
    <View style={styles.faq}>
      <Icon name="circle" size={5} color={currentTheme.primaryColor} style={styles.faqBullet} />
      <Link
        emphasizeSubText
        testID="walletFAQButton"
        text={t('Dashboard.MyWallet.faq')}
        disabled={isOpening}
        onPress={() => dispatch(openHelpTopic('WALLET'))}
        style={[styles.faqText, { color: colors.textGray }]}
        emphStyle={[CS.textBold, { color: brandTextColor(dark) }]}
        contentContainerStyle={styles.faqLink}
      />
      {isOpening && <ActivityIndicator size="small" />}
    </View>
  );
}

/** The balance, the rules of the credits, and a button that tops them up. */
export function MyWallet() {
  const { dark } = useThemeColors();
  // A balance that isn't known yet counts as 0 and looks just like an empty wallet.
  const balance = useAppSelector(balanceSelector) ?? 0;
  return (
    <FooterPage
      footer={
        <FullButton
          gradient
          testID="walletAddMoneyButton"
          text={t('Dashboard.MyWallet.addMoney')}
          onPress={() => navigate('creditWalletTopup')}
        />
      }
    >
      <View style={styles.balance}>
        <Icon name="wallet" size={48} color={currentTheme.primaryColor} />
        <Text mt={8} color={quietTextColor(dark)}>
          {t('Dashboard.MyWallet.currentBalance')}
        </Text>
        <Text bold gray size={34}>
          {priceText(balance)}
        </Text>
      </View>
      <Separator noMargin />
      <Heading gray size={16} mt={24} mb={14}>
        {t('Dashboard.MyWallet.infoTitle')}
      </Heading>
      <WalletRules />
      <FaqLine />
    </FooterPage>
  );
}

/**
 * The bullet is centred on the first line of the link. The text starts 8 down and its line is 20
 * high, so its middle is at 18; a bullet of size 5 that starts at 15 has its middle at 17.5.
 * Change these numbers together.
 */
const styles = StyleSheet.create({
  balance: { alignItems: 'center', gap: 4, paddingTop: 16, paddingBottom: 28 },
  // Looks like another item of the list of rules, even if the link takes several lines.
  faq: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  faqBullet: { marginTop: 15 },
  faqLink: { flexShrink: 1, justifyContent: 'flex-start', paddingTop: 8 },
  faqText: { fontSize: SIZE(14, 'text'), lineHeight: 20, textAlign: 'left' },
});
