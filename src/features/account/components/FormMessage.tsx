import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { currentTheme } from '@/config/themes';
import { platform } from '@/device/platform';
import { Text, useThemeColors } from '@/kit';

/** Why a form can't go on. Screen readers say it as it appears. */
export function FormMessage({ text, centered }: { text?: string; centered?: boolean }) {
  const { dark } = useThemeColors();

  useEffect(() => {
    // iOS has no live regions.
    if (text && platform.os === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);

  if (!text) return null;
  return (
    <Text
      role="alert"
      aria-live="assertive"
      size={13}
      textAlign={centered ? 'center' : undefined}
      color={dark ? currentTheme.errorColor : currentTheme.passwordStrength.error}
    >
      {text}
    </Text>
  );
}
