import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Button } from '../buttons/Button';
import { touchArea } from '../buttons/touchArea';
import { useThemeColors } from '../theme/ThemeColors';
import { IconGlyphSet, isGlyphName, type GlyphName } from './IconGlyphSet';

export type { GlyphName };

const DEFAULT_SIZE = 14;
/** Below this size the lines are drawn thicker, to keep them visible. */
const SMALL_SIZE = 16;

export interface GlyphLook {
  name?: GlyphName | '' | null;
  size?: number;
  color?: string;
  /** A font size or colour in it wins over `size` and `color`. */
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Screen readers skip a glyph, so an icon that can be pressed needs a label. */
type Press = { onPress?: undefined; label?: undefined } | { onPress: () => void; label: string };

export function Icon({ name, size, color, style, testID, onPress, label }: GlyphLook & Press) {
  const { colors } = useThemeColors();
  if (!isGlyphName(name)) return null;

  const { fontSize, color: styleColor, ...boxStyle }: TextStyle = StyleSheet.flatten(style) ?? {};
  const side = fontSize || size || DEFAULT_SIZE;
  const Glyph = IconGlyphSet[name];
  const glyph = (
    <Glyph
      size={side}
      color={typeof styleColor === 'string' ? styleColor : (color ?? colors.text)}
      strokeWidth={side < SMALL_SIZE ? 2.5 : 2}
    />
  );

  if (!onPress) {
    return (
      <View aria-hidden testID={testID} style={boxStyle}>
        {glyph}
      </View>
    );
  }
  return (
    <View style={boxStyle}>
      <Button
        aria-label={label}
        onPress={onPress}
        activeOpacity={0.6}
        testID={testID}
        style={[styles.button, touchArea({ width: side, height: side })]}
      >
        <View aria-hidden>{glyph}</View>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ button: { borderRadius: 22 } });
