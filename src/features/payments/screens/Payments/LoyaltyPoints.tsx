import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import {
  checkLoyaltyBalance,
  isLoyaltyBalanceKnownSelector,
  loyaltyPointsBalanceSelector,
} from '@/features/loyalty/state';
import { t } from '@/i18n';
import { CS, EmphasizedSubText, FullButton, readableOn, Shimmer, SIZE, Surface } from '@/kit';
import { formatLoyaltyPoints } from '@/services/format/amounts';
import { navigate } from '@/services/navigation';
import { useAppSelector, useRead } from '@/services/store';

export function LoyaltyPoints() {
  const read = useRead('checkLoyaltyBalance', checkLoyaltyBalance);
  const isKnown = useAppSelector(isLoyaltyBalanceKnownSelector);
  const points = useAppSelector(loyaltyPointsBalanceSelector);
  const isUnread = !isKnown && read.hasFailed;
  const fill = currentTheme.gradient.ombrelBlue;

  return (
    <Surface testID="points" fill={fill} style={styles.card}>
      <View style={styles.texts}>
        {isKnown || isUnread ? (
          <EmphasizedSubText
            color={readableOn(fill)}
            text={
              isUnread
                ? t('error.unreadable')
                : t('Dashboard.MyWallet.loyaltyBalance', { value: formatLoyaltyPoints(points) })
            }
            emphStyle={[CS.textBold, styles.points]}
          />
        ) : (
          <Shimmer width={130} height={SIZE(48)} borderRadius={8} />
        )}
        <FullButton
          small
          uppercase
          yellowButtonColors
          text={t(isUnread ? 'tryAgain' : 'learnMore')}
          onPress={() => (isUnread ? read.again() : navigate('points'))}
        />
      </View>
      <View style={styles.side}>
        <Image aria-hidden source={currentTheme.loyaltyImage} resizeMode="contain" style={styles.picture} />
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 18, borderRadius: 12 },
  texts: { flexShrink: 1, alignItems: 'flex-start', gap: 14 },
  points: { fontSize: SIZE(28, 'text') },
  side: { flex: 1, minWidth: 90, alignItems: 'flex-end' },
  picture: { width: '100%', maxWidth: 180, height: 112 },
});
