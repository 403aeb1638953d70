import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { pageColumn, Segments } from '@/kit';
import { FormatService } from '@/services/format';

export type PromoPage = 'booster' | 'promo';

interface PromoTabsProps {
  value: PromoPage;
  onChange: (page: PromoPage) => void;
}

/** Looks like a switch, so that it differs from the underlined tabs of the page below. */
export function PromoTabs({ value, onChange }: PromoTabsProps) {
  const promo = FormatService.celebrationPromoTabPromo() ?? t('promo.tabs.promo');
  return (
    <View style={styles.column}>
      <Segments
        role="tab"
        choices={[
          { value: 'booster', text: t('promo.tabs.booster'), fill: currentTheme.primaryColor },
          { value: 'promo', text: promo, fill: currentTheme.primaryLightColor },
        ]}
        chosen={value}
        onChoose={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { ...pageColumn, paddingTop: 12, paddingBottom: 4 } });
