import { StyleSheet } from 'react-native';

import { readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { Icon, type GlyphLook } from './Icon';

type HeaderIconProps = Pick<GlyphLook, 'name' | 'color'> & { size?: number; reversed?: boolean };

/** The icon inside a header's `Button`. It makes the button as large as a touch target. */
export function HeaderIcon({ name, color, size = 20, reversed }: HeaderIconProps) {
  const { colors } = useThemeColors();
  return (
    <Icon
      name={name}
      size={size}
      color={color ?? readableOn(colors.header)}
      style={[styles.box, reversed && styles.mirrored]}
    />
  );
}

const styles = StyleSheet.create({
  box: { minWidth: 44, minHeight: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
