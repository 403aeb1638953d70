import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { shareSheet } from '@/device/phone/shareSheet';
import { customerExternalIdSelector } from '@/features/account/state';
import { fetchDashboardData, showSnackbar } from '@/features/dashboard/state';
import { t } from '@/i18n';
import {
  Button,
  FooterPage,
  Heading,
  Icon,
  Illustration,
  Link,
  ListState,
  Shimmer,
  SIZE,
  SubmitButton,
  Text,
  useThemeColors,
} from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { copyText } from '@/services/copyText';
import { showWebPage } from '@/services/openWebPage';
import { rateApp } from '@/services/rateApp';
import { useAppDispatch, useAppSelector, useIsLoading, useRead, type AppThunk } from '@/services/store';

import { fetchReferralBonuses, godchildDataAmountSelector, referralBonusesSelector } from '../../state';
import { offerText, shareMessage } from './texts';

const showTerms = () => showWebPage(`${AppConfig.WEBSITE_URL}/invite/`, 'Invite Friends');

/** Copies a text, and says so with `done`. Returns whether it worked. */
const copy =
  (text: string, done: string): AppThunk<Promise<boolean>> =>
  async dispatch => {
    const isCopied = await copyText(text);
    if (isCopied) dispatch(showSnackbar(done));
    return isCopied;
  };

const share =
  (message: string): AppThunk =>
  async dispatch => {
    const isShared = await shareSheet.share({
      title: t('Dashboard.InviteFriend.Share.title'),
      message,
      buttons: { share: t('share'), cancel: t('cancel') },
      copy: () => dispatch(copy(message, t('SignUp.DeliveryMethod.copiedtoClipboard'))),
    });
    if (!isShared) return;
    trackAnalyticsEvent('share_friend_invitation');
    rateApp();
  };

function CodeBlock({ code, amount }: { code: string; amount: string | null }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();

  async function copyCode() {
    if (await dispatch(copy(code, t('Dashboard.InviteFriend.copiedtoClipboard')))) rateApp();
  }

  return (
    <View style={styles.block}>
      <Text gray style={styles.offer}>
        {offerText(amount)}
      </Text>
      <View style={[styles.box, { borderColor: colors.textPrimary }]}>
        <Text bold primary selectable size={24} style={styles.code}>
          {code}
        </Text>
        <Button
          aria-label={t('Dashboard.InviteFriend.copyCode')}
          activeOpacity={0.6}
          onPress={() => void copyCode()}
          style={styles.copy}
        >
          <Icon name="copy" size={SIZE(24)} color={colors.textPrimary} />
        </Button>
      </View>
    </View>
  );
}

function CodePlaceholder() {
  const { colors } = useThemeColors();
  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={styles.block}>
      <View style={styles.bars}>
        <Shimmer height={16} />
        <Shimmer height={16} width={100} />
      </View>
      <View style={[styles.box, { borderColor: colors.textPrimary }]}>
        <Shimmer height={24} width={120} />
        <View style={styles.copy}>
          <Shimmer height={24} width={24} />
        </View>
      </View>
    </View>
  );
}

/** The customer's own invitation code, to copy or to share. */
export function InviteFriend() {
  const dispatch = useAppDispatch();
  const read = useRead('fetchReferralBonuses', fetchReferralBonuses);
  const isCustomerLoading = useIsLoading('fetchCustomer');
  const code = useAppSelector(customerExternalIdSelector);
  const hasBonuses = useAppSelector(referralBonusesSelector) !== null;
  const amount = useAppSelector(godchildDataAmountSelector);
  // The bonuses come in two answers, and the second has the amount. Wait for it, so that the text doesn't change while
  // the customer reads it.
  const isOfferKnown = hasBonuses && (amount !== null || !read.isLoading);
  const root = AppConfig.envConfig.DEEPLINK_URL;
  const message = code && isOfferKnown && root && shareMessage({ root, code, amount });

  function retry() {
    read.again();
    if (!code) dispatch(fetchDashboardData());
  }

  function codeBlock() {
    if (code && isOfferKnown) return <CodeBlock code={code} amount={amount} />;
    if (read.isLoading || isCustomerLoading) return <CodePlaceholder />;
    return <ListState compact status="failed" onRetry={retry} />;
  }

  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={
        <>
          <SubmitButton valid={!!message} text={t('share')} onPress={() => message && dispatch(share(message))} />
          <Link
            emphasizeSubText
            text={t('termsandcondition')}
            onPress={showTerms}
            style={styles.terms}
            contentContainerStyle={styles.termsArea}
          />
        </>
      }
    >
      <Illustration source={currentTheme.inviteFriend} />
      <Heading size={20} textAlign="center">
        {t('Dashboard.InviteFriend.subtitle')}
      </Heading>
      {codeBlock()}
    </FooterPage>
  );
}

const BOX_HEIGHT = SIZE(60);

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 8 },
  block: { gap: 16 },
  offer: { textAlign: 'center', lineHeight: SIZE(21, 'text') },
  bars: { alignItems: 'center', gap: 8 },
  box: { height: BOX_HEIGHT, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 10 },
  code: { letterSpacing: 1 },
  copy: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: BOX_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  terms: { fontSize: SIZE(12, 'text'), textTransform: 'uppercase' },
  // The link's touch area already adds space.
  termsArea: { marginVertical: -10 },
});
