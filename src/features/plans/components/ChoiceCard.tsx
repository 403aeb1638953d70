import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Button, Icon, useThemeColors } from '@/kit';

export interface ChoiceCardProps {
  role: 'radio' | 'checkbox';
  selected: boolean;
  onPress: () => void;
}

/** A row that the customer can choose, with a radio button or checkbox at the end. Its size doesn't change. */
export function ChoiceCard({ role, selected, onPress, children }: PropsWithChildren<ChoiceCardProps>) {
  const { dark, colors } = useThemeColors();
  const backgroundColor = dark ? currentTheme.gray.navy : currentTheme.white;
  const borderColor = selected ? colors.linePrimary : dark ? backgroundColor : currentTheme.inactive;
  return (
    <Button
      role={role}
      aria-checked={selected}
      onPress={onPress}
      activeOpacity={0.9}
      style={[
        styles.card,
        { backgroundColor, borderColor },
        selected && { boxShadow: `inset 0 0 0 1px ${borderColor}` },
      ]}
    >
      {children}
      <View
        style={[
          styles.mark,
          role === 'checkbox' && styles.square,
          { borderColor: selected ? colors.linePrimary : currentTheme.gray.inactive },
        ]}
      >
        {selected && role === 'checkbox' && <Icon name="check" size={14} color={colors.linePrimary} />}
        {selected && role === 'radio' && <View style={[styles.dot, { backgroundColor: colors.linePrimary }]} />}
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderWidth: 1, borderRadius: 12 },
  mark: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 11 },
  square: { borderRadius: 6 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
