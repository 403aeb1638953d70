import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, ErrorText, LiveRegion, quietTextColor, readableOn, RtlView, Text, useThemeColors } from '@/kit';
import { PasswordService } from '@/services/validation';

/** The strength, in percent, from which each bar is lit. */
const BARS = [0, 40, 60, 80, 100];

interface StrengthMeterProps {
  password: string;
  /** The field's message. The meter keeps space for it, so that the page doesn't move when the message appears. */
  error?: string;
}

export function StrengthMeter({ password, error }: StrengthMeterProps) {
  const { dark, colors } = useThemeColors();
  const strength = useMemo(() => PasswordService.strengthIndicators(password), [password]);
  if (!strength) return <ErrorText text={error} />;

  const unlit = dark ? colors.card : colors.textLightGray;
  const quiet = quietTextColor(dark);
  const verdictColor = dark ? colors.text : readableOn(colors.background, strength.color);
  const verdict = t('passwordIndicator.text', { value: strength.text });
  return (
    <View style={styles.meter}>
      <View aria-hidden style={styles.bars}>
        {BARS.map(from => {
          const isLit = strength.progress >= from;
          const backgroundColor = isLit ? strength.color : unlit;
          return <View key={from} testID={isLit ? 'lit-bar' : undefined} style={[styles.bar, { backgroundColor }]} />;
        })}
      </View>
      <LiveRegion says={verdict}>
        <Text bold size={12} color={password ? verdictColor : quiet}>
          {verdict}
        </Text>
      </LiveRegion>
      <ErrorText text={error} />
      {strength.suggestions.map(suggestion => (
        <RtlView key={suggestion} style={styles.suggestion}>
          <Text aria-hidden size={12} color={quiet} style={styles.line}>
            •
          </Text>
          <Text size={12} color={quiet} style={[styles.line, CS.flex]}>
            {suggestion}
          </Text>
        </RtlView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  meter: { minHeight: 136, gap: 3, paddingTop: 10, paddingBottom: 8 },
  bars: { flexDirection: 'row', gap: 4, marginBottom: 4 },
  bar: { flex: 1, height: 5, borderRadius: 3 },
  suggestion: { gap: 6 },
  line: { lineHeight: 16 },
});
