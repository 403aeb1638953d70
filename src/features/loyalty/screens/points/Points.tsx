import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  brandTextColor,
  CS,
  EmphasizedSubText,
  FooterPage,
  Heading,
  Illustration,
  ListItemOption,
  ListState,
  SIZE,
  Text,
  useThemeColors,
} from '@/kit';
import { formatLoyaltyPoints } from '@/services/format/amounts';
import { useAppSelector, useRead } from '@/services/store';

import { checkLoyaltyBalance, isLoyaltyBalanceKnownSelector, loyaltyPointsBalanceSelector } from '../../state';

/** The balance, once it has been read. Until then the page must not say that the customer has 0 points. */
function Balance() {
  const read = useRead('checkLoyaltyBalance', checkLoyaltyBalance);
  const isKnown = useAppSelector(isLoyaltyBalanceKnownSelector);
  const balance = useAppSelector(loyaltyPointsBalanceSelector);
  if (!isKnown) {
    return (
      <ListState
        compact
        status={read.hasFailed ? 'failed' : 'loading'}
        placeholders={{ count: 1, height: 34 }}
        onRetry={read.again}
      />
    );
  }
  return (
    <Heading gray size={24} textAlign="center">
      {t('points.balanceTitle', { value: formatLoyaltyPoints(balance) })}
    </Heading>
  );
}

/** The balance, and what a point is worth. */
export function Points() {
  const { dark, colors } = useThemeColors();
  return (
    <FooterPage contentContainerStyle={styles.page}>
      <Balance />
      <Illustration source={currentTheme.loyaltyLargeImage} />
      <Heading primary size={16} textAlign="center">
        {t('points.subtitle2')}
      </Heading>
      <EmphasizedSubText
        gray
        text={t('points.description1')}
        emphStyle={[CS.textLink, { color: colors.textPrimary }]}
        style={styles.text}
      />
      <ListItemOption
        icon="star"
        iconSize={18}
        iconWidth={32}
        iconBackground={currentTheme.gradient.ombrelBlue}
        title={t('points.100points')}
        titleStyle={styles.points}
        additionalRight={
          <Text bold size={20} color={brandTextColor(dark)}>
            {t('points.equalTo')}
          </Text>
        }
        style={styles.rate}
      />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  text: { textAlign: 'center', lineHeight: SIZE(21, 'text') },
  points: { fontSize: SIZE(16, 'text') },
  rate: { marginTop: 12, marginBottom: 0 },
});
