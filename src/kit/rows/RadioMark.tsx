import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Icon } from '../icons/Icon';
import { useThemeColors } from '../theme/ThemeColors';

export interface RadioMarkProps {
  selected?: boolean;
  isEditing?: boolean;
  /** Draws a ring and a disc instead of the glyph. */
  radioCircle?: boolean;
  iconSize?: number;
  /** The glyph's colour. The ring ignores it. */
  iconColor?: string;
  styleCheckboxContainer?: StyleProp<ViewStyle>;
}

export function RadioMark({
  selected,
  isEditing,
  radioCircle,
  iconSize = 25,
  iconColor,
  styleCheckboxContainer,
}: RadioMarkProps) {
  const { linePrimary } = useThemeColors().colors;
  if (!radioCircle) {
    const glyph = selected ? 'roundcheckbox' : 'roundcheckbox-outline';
    return isEditing ? null : <Icon name={glyph} size={iconSize} color={iconColor ?? linePrimary} />;
  }

  const color = selected ? linePrimary : currentTheme.inactive;
  const side = iconSize + 8;
  return (
    <View style={[styles.ring, { width: side, height: side, borderColor: color }, styleCheckboxContainer]}>
      {!isEditing && <View style={[styles.disc, { backgroundColor: color }, !selected && styles.faint]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 2, padding: 2, borderRadius: 100 },
  disc: { flex: 1, borderRadius: 100 },
  // In dark mode the inactive colour is hard to tell from white, which marks the selected row.
  faint: { opacity: 0.3 },
});
