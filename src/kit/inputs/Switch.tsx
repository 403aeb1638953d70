import { Animated, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Button } from '../buttons/Button';
import { touchArea } from '../buttons/touchArea';
import { useThemeColors } from '../theme/ThemeColors';
import { useGlide } from './useGlide';

const TRACK = { width: 40, height: 24 };
const RIM = 3;

interface SwitchProps {
  'aria-label': string;
  value: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  /** The track's colour while the switch is on. */
  onColor?: string;
}

/** Replaces React Native's switch, which looks different on each system and would be too small to press in a row. */
export function Switch({ value, onValueChange, onColor = currentTheme.primaryColor, ...rest }: SwitchProps) {
  const { dark } = useThemeColors();
  const marginStart = useGlide(value ? TRACK.width - TRACK.height : 0);
  const offColor = dark ? currentTheme.gray.slate : currentTheme.inactive;
  return (
    <Button
      {...rest}
      role="switch"
      aria-checked={value}
      onPress={onValueChange && (() => onValueChange(!value))}
      style={[styles.round, touchArea(TRACK)]}
    >
      <View style={[styles.track, styles.round, { backgroundColor: value ? onColor : offColor }]}>
        <Animated.View style={[styles.thumb, styles.round, { marginStart }]} />
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  round: { borderRadius: 100 },
  track: { ...TRACK, padding: RIM },
  thumb: {
    width: TRACK.height - 2 * RIM,
    height: TRACK.height - 2 * RIM,
    backgroundColor: currentTheme.white,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.35)',
  },
});
