import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { useTextsRevision } from '@/i18n/revision';

import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { useThemeColors } from '../theme/ThemeColors';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';

interface StepProgressBarProps extends Omit<ProgressBarProps, 'progress'> {
  step?: number;
  total?: number;
  /** Puts the text above the bar. */
  above?: boolean;
  /** For dark backgrounds. */
  lightContent?: boolean;
}

export const StepProgressBar = memo(function StepProgressBar({
  step = 0,
  total,
  above,
  lightContent,
  fillStyle,
  style,
  ...rest
}: StepProgressBarProps) {
  const { colors } = useThemeColors();
  const shownTotal = step && total ? Math.max(step, total) : 0;
  useTextsRevision();
  const text = `${t('step')} ${step} ${t('of')} ${shownTotal}`;
  return (
    <View style={[styles.row, above && styles.stacked, !lightContent && { backgroundColor: colors.background }]}>
      <ProgressBar
        aria-label={text}
        fillColor={currentTheme.primaryColor}
        {...rest}
        progress={shownTotal ? (step / shownTotal) * 100 : 0}
        fillStyle={[styles.rounded, fillStyle]}
        style={[styles.bar, styles.rounded, { backgroundColor: colors.textLightGray }, style]}
      />
      <VelmoraText aria-hidden bold size={10} color={lightContent ? currentTheme.overPrimaryColor : colors.textGray}>
        {text}
      </VelmoraText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 10 },
  stacked: { flexDirection: 'column-reverse', gap: 6 },
  // On a narrow screen the bar shrinks, so that the text stays on one line.
  bar: { width: 150, flexShrink: 1000, height: SIZE(10) },
  rounded: { borderRadius: 10 },
});
