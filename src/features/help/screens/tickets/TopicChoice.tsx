import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Button, IconRound, Text, useFrame, useThemeColors, type GlyphName } from '@/kit';
import type { FieldInput } from '@/services/forms';

export interface TitleOption {
  title: string;
  icon: GlyphName;
}

interface TopicChoiceProps {
  input: FieldInput<number>;
  label: string;
  options: readonly TitleOption[];
}

export function TopicChoice({ input, label, options }: TopicChoiceProps) {
  const { colors } = useThemeColors();
  // At this size the longest word of either language still fits a quarter of the row.
  const fontSize = Math.min(12, useFrame().width / 32.5);
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {options.map(({ title, icon }, position) => {
        const isChosen = position === input.value;
        return (
          <Button
            key={icon}
            role="radio"
            aria-checked={isChosen}
            activeOpacity={0.7}
            onPress={() => input.onChange(position)}
            style={styles.topic}
          >
            <View style={[styles.ring, isChosen && { borderColor: colors.linePrimary }]}>
              <IconRound
                name={icon}
                size={24}
                gradient
                bgColor={isChosen ? currentTheme.gradient.pastelBlue : currentTheme.inactive}
              />
            </View>
            <Text bold gray={!isChosen} primary={isChosen} textAlign="center" style={[styles.title, { fontSize }]}>
              {title}
            </Text>
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: -12 },
  topic: { flex: 1, alignItems: 'center', gap: 6, borderRadius: 10 },
  // In a wide window, neighbouring titles would touch each other.
  title: { maxWidth: 100 },
  ring: { padding: 2, borderWidth: 2, borderRadius: 32, borderColor: currentTheme.transparent },
});
