import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';

import { VelmoraText } from '../text/VelmoraText';
import { readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { ActivityIndicator } from './ActivityIndicator';
import { Touchable } from './Touchable';
import { touchArea } from './touchArea';

const HEIGHT = 40;
const LONG_PRESS_MS = 1500;

interface ClearButtonProps {
  text: string;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner, and still takes presses. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ClearButton({ text, onPress, onLongPress, disabled, loading, style }: ClearButtonProps) {
  const { colors } = useThemeColors();
  return (
    <View style={[styles.frame, disabled && styles.disabled, style]}>
      <Touchable
        role="button"
        aria-label={text}
        aria-busy={loading}
        onPress={onPress}
        onLongPress={onLongPress}
        delayLongPress={LONG_PRESS_MS}
        disabled={disabled}
        underlayColor="#FFFFFF30"
        style={[touchArea({ height: HEIGHT }), disabled && styles.disabled]}
      >
        <View style={styles.content}>
          {loading ? (
            <ActivityIndicator aria-hidden />
          ) : (
            <VelmoraText color={readableOn(colors.background, currentTheme.clearButtonColor)} style={styles.label}>
              {text}
            </VelmoraText>
          )}
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: currentTheme.clearButtonColor, borderRadius: 5 },
  content: { height: HEIGHT, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  label: { fontWeight: '600', textAlign: 'center' },
});
