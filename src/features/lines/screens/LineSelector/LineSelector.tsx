import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { isSubscriptionVisibleSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ActivityIndicator, GradientPage, Heading, pageColumn, useThemeColors } from '@/kit';
import { useAppSelector, useIsLoading } from '@/services/store';

import { ActivateOption } from './ActivateOption';
import { LineList } from './LineList';

const BAND_HEIGHT = 72;

/** Lists the customer's lines. Everything that she can do with one of them starts here. */
export function LineSelector() {
  const { dark } = useThemeColors();
  const offersActivation = useAppSelector(isSubscriptionVisibleSelector) || AppConfig.canActivateSIM;
  const isStartingOrder = useIsLoading('lineSelector');
  const band = dark ? currentTheme.backgroundRoundedSmallDark : currentTheme.backgroundRoundedSmall;

  return (
    <GradientPage>
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <Image aria-hidden source={band} resizeMode="stretch" style={styles.band} />
        <View style={[styles.column, offersActivation && styles.overBand]}>
          {offersActivation && <ActivateOption />}
          <Heading gray size={16}>
            {t('LineSelector.myLines')}
          </Heading>
          <LineList />
        </View>
      </ScrollView>
      {isStartingOrder && <ActivityIndicator size="large" style={[StyleSheet.absoluteFill, styles.cover]} />}
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  band: { width: '100%', height: BAND_HEIGHT },
  column: { ...pageColumn, flexGrow: 1, gap: 12, paddingVertical: 20 },
  overBand: { marginTop: -BAND_HEIGHT + 8 },
  cover: { backgroundColor: '#00000033' },
});
