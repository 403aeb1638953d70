import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, pageColumn, readableOn, Text, useThemeColors } from '@/kit';
import { FormatService } from '@/services/format';

export type PromoPage = 'booster' | 'promo';

interface PromoTabsProps {
  value: PromoPage;
  onChange: (page: PromoPage) => void;
}

/** A switch of two halves, so that it isn't taken for the underlined tabs of the page below. */
export function PromoTabs({ value, onChange }: PromoTabsProps) {
  const { dark, colors } = useThemeColors();
  const tabs = [
    { page: 'booster', label: t('promo.tabs.booster'), fill: currentTheme.primaryColor },
    {
      page: 'promo',
      label: FormatService.celebrationPromoTabPromo() ?? t('promo.tabs.promo'),
      fill: currentTheme.primaryLightColor,
    },
  ] as const;

  return (
    <View style={styles.column}>
      <View role="tablist" style={[styles.track, { backgroundColor: dark ? colors.backgroundLight : TRACK }]}>
        {tabs.map(({ page, label, fill }) => (
          <Button
            key={page}
            role="tab"
            aria-selected={page === value}
            onPress={() => onChange(page)}
            style={[styles.tab, page === value && { backgroundColor: fill }]}
          >
            <Text bold size={15} numberOfLines={1} color={page === value ? readableOn(fill) : colors.textGray}>
              {label}
            </Text>
          </Button>
        ))}
      </View>
    </View>
  );
}

const TRACK = '#f1f1f1';

const styles = StyleSheet.create({
  column: { ...pageColumn, paddingTop: 12, paddingBottom: 4 },
  track: { flexDirection: 'row', borderRadius: 22 },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: 22 },
});
