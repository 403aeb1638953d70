import { memo } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { currentTheme, type ColorStops } from '@/config/themes';

import { VelmoraText } from '../text/VelmoraText';
import { readableOn } from '../theme/readable';
import { Surface } from '../theme/Surface';
import { ActivityIndicator } from './ActivityIndicator';
import { Button } from './Button';

interface GradientButtonProps {
  text: string;
  buttonType?: 'PRIMARY' | 'SUCCESS' | 'DEFAULT';
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const GradientButton = memo(function GradientButton({
  text,
  buttonType = 'PRIMARY',
  onPress,
  disabled,
  loading,
  style,
  textStyle,
}: GradientButtonProps) {
  const look: { backgroundColors: ColorStops; textColor: string; borderColor?: string } =
    currentTheme.buttons[buttonType];
  const { borderColor } = look;
  const fill = disabled ? currentTheme.gray.light : look.backgroundColors;
  const color = disabled ? currentTheme.gray.inactive : readableOn(fill, look.textColor);
  return (
    <Button
      role="button"
      aria-label={text}
      aria-busy={loading}
      onPress={onPress}
      disabled={disabled || loading}
      activeOpacity={0.7}
      style={[styles.rounded, style]}
    >
      <Surface
        fill={fill}
        style={[
          styles.rounded,
          styles.body,
          !!borderColor && { borderWidth: 2, borderColor },
          disabled && styles.disabled,
        ]}
      >
        {loading ? (
          <ActivityIndicator aria-hidden color={color} />
        ) : (
          <VelmoraText numberOfLines={1} style={[styles.label, { color }, textStyle]}>
            {text}
          </VelmoraText>
        )}
      </Surface>
    </Button>
  );
});

const styles = StyleSheet.create({
  rounded: { borderRadius: currentTheme.buttons.borderRadius },
  body: { height: 45, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.8 },
  label: { fontSize: 20, textAlign: 'center' },
});
