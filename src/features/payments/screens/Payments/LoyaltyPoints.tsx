import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { checkLoyaltyBalance, loyaltyPointsBalanceSelector } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { CS, EmphasizedSubText, FullButton, readableOn, SIZE, Surface } from '@/kit';
import { formatLoyaltyPoints } from '@/services/format/amounts';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

export function LoyaltyPoints() {
  const dispatch = useAppDispatch();
  const points = useAppSelector(loyaltyPointsBalanceSelector);
  const fill = currentTheme.gradient.ombrelBlue;

  // In the web build nothing has loaded them before.
  useEffect(() => void dispatch(checkLoyaltyBalance()), [dispatch]);

  return (
    <Surface testID="points" fill={fill} style={styles.card}>
      <View style={styles.texts}>
        <EmphasizedSubText
          color={readableOn(fill)}
          text={t('Dashboard.MyWallet.loyaltyBalance', { value: formatLoyaltyPoints(points) })}
          emphStyle={[CS.textBold, styles.points]}
        />
        <FullButton small uppercase yellowButtonColors text={t('learnMore')} onPress={() => navigate('points')} />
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
