import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Button, CS, Flag, Icon, Text, useThemeColors } from '@/kit';

import type { NamedCountry } from '../../state';

export const ROW_HEIGHT = 50;

interface CountryRowProps {
  country: NamedCountry;
  selected: boolean;
  onSelect: (country: NamedCountry) => void;
}

export const CountryRow = memo(function CountryRow({ country, selected, onSelect }: CountryRowProps) {
  const { colors } = useThemeColors();
  return (
    <Button
      role="radio"
      aria-checked={selected}
      onPress={() => onSelect(country)}
      activeOpacity={0.7}
      style={styles.row}
    >
      <Flag alpha3={country.id} />
      <Text bold size={15} numberOfLines={2} style={CS.flex}>
        {country.name}
      </Text>
      <Icon
        name={selected ? 'check-rounded' : 'roundcheckbox-outline'}
        size={24}
        color={selected ? colors.linePrimary : currentTheme.gray.inactive}
      />
    </Button>
  );
});

const styles = StyleSheet.create({ row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 14 } });
