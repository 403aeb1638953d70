import { StyleSheet, View } from 'react-native';

import { currentTheme, getCatalogStyle } from '@/config/themes';
import { priceKeySelector } from '@/features/account/state';
import { brandTextColor, CS, IconRound, Text, useThemeColors } from '@/kit';
import type { CatalogOption } from '@/platform';
import { getCharacteristicType } from '@/services/format/formatValue';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { optionOfType } from '../../state';
import { ChoiceCard } from '../ChoiceCard';
import { creditLabel } from '../summary/optionTexts';
import { choiceAfterPress, makeOptionTitle, visibleOptions, type OnSelect } from './radioRows';

export interface OptionRadioListProps<Option> {
  /** The options of this type that are on offer. */
  options: readonly Option[];
  /** The chosen options of all types. */
  selectedOptions: readonly Option[];
  unitType: string;
  onSelect: OnSelect<Option>;
}

export function SectionIcon({ unitType }: { unitType: string }) {
  const { icon, gradient } = getCatalogStyle(getCharacteristicType(unitType), currentTheme);
  const fill = gradient ?? currentTheme.gradient.pastelBlue;
  return <IconRound name={icon} size={20} gradient bgColor={fill} bgSize={36} bgRadius={10} />;
}

/** The options of one type. The customer chooses one of them, or none. */
export function OptionRadioList<Option extends CatalogOption>(props: OptionRadioListProps<Option>) {
  const { options, selectedOptions, unitType, onSelect } = props;
  const { dark } = useThemeColors();
  const priceKey = useAppSelector(priceKeySelector);
  const current = optionOfType(selectedOptions, unitType);
  const rows = visibleOptions(options, unitType);
  if (rows.length === 0) return null;

  return (
    <View role="radiogroup" aria-label={creditLabel(getCharacteristicType(unitType))} style={styles.list}>
      {rows.map(option => (
        <ChoiceCard
          key={option.ouid}
          role="radio"
          selected={option.ouid === current?.ouid}
          onPress={() => onSelect(...choiceAfterPress(option, selectedOptions, unitType))}
        >
          <SectionIcon unitType={unitType} />
          <Text bold gray size={16} numberOfLines={1} style={CS.flex}>
            {makeOptionTitle(option)}
          </Text>
          <Text bold size={16} color={brandTextColor(dark)}>
            {formatAmount(option.price[priceKey])}
          </Text>
        </ChoiceCard>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 8 } });
