import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { has, t } from '@/i18n';
import { brandTextColor, CS, getImageIcon, quietTextColor, readableOn, Text, useThemeColors } from '@/kit';
import type { CatalogOption } from '@/platform';
import { priceText } from '@/services/format/prices';

import { ChoiceCard, type ChoiceCardProps } from '../ChoiceCard';
import { getServiceOptionName } from '../summary/optionTexts';
import { periodicitySuffix } from './addOnRows';

interface ServiceOptionProps extends ChoiceCardProps {
  option: Pick<CatalogOption, 'name' | 'characteristic' | 'periodicity' | 'validity' | 'bestSeller' | 'trending'>;
  /** What this customer pays, in cents. */
  price: number;
}

/** The row of an add-on. */
export function ServiceOption({ option, price, ...choice }: ServiceOptionProps) {
  const { name, periodicity, validity, bestSeller, trending } = option;
  const { dark } = useThemeColors();
  // The texts for `term` and `badge` come with the operator's label files, which may not have loaded.
  const term = validity === Infinity ? 'promo.planBoosterValidity' : 'promo.oneTimeValidity';
  const badge = bestSeller ? 'promo.bestSeller' : 'promo.trending';
  return (
    <ChoiceCard {...choice}>
      <Image aria-hidden source={getImageIcon(name)} style={styles.picture} />
      <View style={CS.flex}>
        <Text bold gray>
          {getServiceOptionName(option)}
        </Text>
        <Text size={12} mt={2} color={quietTextColor(dark)}>
          {has(term) && t(term)}
        </Text>
      </View>
      <View style={CS.alignItemsEnd}>
        <Text bold uppercase={price === 0} size={16} color={brandTextColor(dark)}>
          {price === 0 ? t('prices.free') : priceText(price)}
        </Text>
        {price !== 0 && !!periodicitySuffix(periodicity) && (
          <Text size={11} color={quietTextColor(dark)}>
            {periodicitySuffix(periodicity)}
          </Text>
        )}
      </View>
      {(bestSeller || trending) && has(badge) && (
        <View style={styles.badge}>
          <Text bold uppercase size={10} color={readableOn(currentTheme.badgeColor)}>
            {t(badge)}
          </Text>
        </View>
      )}
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: 44, height: 44, borderRadius: 10 },
  badge: {
    position: 'absolute',
    top: -9,
    start: 12,
    height: 18,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 9,
    backgroundColor: currentTheme.badgeColor,
  },
});
