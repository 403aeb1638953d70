import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Button } from '../buttons/Button';
import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { Icon } from '../icons/Icon';
import { SIZE } from '../sizes';
import { brandTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';

interface CheckboxProps {
  isChecked?: boolean;
  onPress?: () => void;
  text?: string;
  /** For a box without `text`. */
  'aria-label'?: string;
  textStyle?: StyleProp<TextStyle>;
  emphStyle?: StyleProp<TextStyle>;
  inactive?: boolean;
  /** Draws box and label in the brand's blue. */
  lightColors?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Checkbox({
  isChecked = false,
  text,
  textStyle,
  emphStyle,
  inactive,
  lightColors,
  style,
  ...press
}: CheckboxProps) {
  const { dark, colors } = useThemeColors();
  const activeColor = lightColors ? brandTextColor(dark) : colors.textGray;
  const inactiveColor = dark ? currentTheme.gray.slate : currentTheme.inactive;
  const color = inactive ? inactiveColor : activeColor;
  const isYellow = isChecked && !inactive && !lightColors;
  return (
    <Button role="checkbox" aria-checked={isChecked} {...press} style={[styles.row, style]}>
      <View>
        {isYellow && !dark && <View style={styles.yellowFill} />}
        <Icon
          name={isChecked ? 'checkmark-checked' : 'checkmark-uncheck'}
          size={SIZE(22)}
          color={isYellow && dark ? currentTheme.pastelYellow : color}
        />
      </View>
      <EmphasizedSubText
        text={text}
        style={[styles.label, { color }, textStyle, inactive && { color }]}
        emphStyle={[styles.aside, emphStyle]}
      />
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 6,
  },
  yellowFill: { ...StyleSheet.absoluteFill, margin: 3, backgroundColor: currentTheme.pastelYellow },
  label: { flex: 1, fontSize: 14, fontWeight: '700' },
  aside: { fontSize: 12, fontWeight: '400' },
});
