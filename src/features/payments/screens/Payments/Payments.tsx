import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { customerIsLegacySelector, fetchCustomerWallet } from '@/features/account/state';
import { getAllOptions } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { GradientPage, Icon, ListItemOption, pageColumn, SIZE, useThemeColors } from '@/kit';
import { afterPaint } from '@/services/afterPaint';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { fetchPayments } from '../../state';
import { RecentTransactions } from '../history/RecentTransactions';
import { Credits } from './Credits';
import { LoyaltyPoints } from './LoyaltyPoints';

/** The coloured band below the header. The tiles lie across its lower edge. */
const BAND_HEIGHT = { withCredits: 124, plain: 52 };

function Tiles({ hasCredits }: { hasCredits: boolean }) {
  const { colors } = useThemeColors();
  const look = hasCredits
    ? {
        iconWidth: 36,
        iconSize: 20,
        iconMarginRight: SIZE(8),
        titleStyle: styles.halfTitle,
        style: [styles.tile, styles.half],
      }
    : { style: styles.tile, additionalRight: <Icon name="arrow-right" size={18} color={colors.textPrimary} /> };
  return (
    <View style={styles.tiles}>
      {hasCredits && (
        <ListItemOption
          {...look}
          icon="topup"
          title={t('Dashboard.managePayment.topUp')}
          onPress={() => navigate('creditWalletTopup')}
        />
      )}
      <ListItemOption
        {...look}
        testID="payment-means"
        icon="manage-payment"
        title={t('Dashboard.managePayment.title')}
        onPress={() => navigate('managePayments')}
      />
    </View>
  );
}

/** The payments tab. Only customers of the former brand have credits and points to see. */
export function Payments() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const isLegacy = useAppSelector(customerIsLegacySelector);

  const read = useEffectEvent(() => {
    // If the page shows no credits, an error message about them would only confuse the customer.
    dispatch(fetchCustomerWallet({ silent: !isLegacy }));
    dispatch(fetchPayments());
    dispatch(getAllOptions());
  });
  useEffect(() => afterPaint(() => read()), []);

  return (
    <GradientPage>
      <ScrollView bounces={false}>
        <View
          style={[
            styles.band,
            { height: isLegacy ? BAND_HEIGHT.withCredits : BAND_HEIGHT.plain, backgroundColor: colors.header },
          ]}
        />
        <View style={styles.column}>
          {isLegacy && <Credits />}
          <Tiles hasCredits={isLegacy} />
          <RecentTransactions />
          {isLegacy && <LoyaltyPoints />}
        </View>
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, width: '100%', borderBottomStartRadius: 24, borderBottomEndRadius: 24 },
  column: { ...pageColumn, gap: 16, paddingTop: 8, paddingBottom: 24 },
  tiles: { flexDirection: 'row', gap: SIZE(12) },
  tile: { flex: 1, marginBottom: 0 },
  half: { minHeight: 72, padding: SIZE(10) },
  halfTitle: { fontSize: SIZE(13, 'text') },
});
