import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { FullButton } from '@/kit/buttons/FullButton';
import type { GlyphName } from '@/kit/icons/Icon';
import { IconRound } from '@/kit/icons/IconRound';
import { VelmoraText } from '@/kit/text/VelmoraText';

interface ScreenFailureProps {
  glyph: GlyphName;
  text: string;
  /** The first action is the recommended one. */
  actions: { label: string; onPress: () => void }[];
}

/** A page with one sentence, and a button for each thing that the customer can do. */
export function ScreenFailure({ glyph, text, actions }: ScreenFailureProps) {
  return (
    <View style={styles.page}>
      <View style={styles.halo}>
        <View style={styles.halo}>
          <IconRound name={glyph} size={40} bgSize={88} gradient bgColor={currentTheme.gradient.ombrelBlue} />
        </View>
      </View>
      <VelmoraText gray size={16} style={styles.text}>
        {text}
      </VelmoraText>
      {actions.map(({ label, onPress }, position) => (
        <FullButton
          key={label}
          text={label}
          onPress={onPress}
          yellowButtonColors={position === 0}
          secondaryButtonColors={position > 0}
          marginStyle={styles.button}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  halo: { padding: 16, borderRadius: 100, backgroundColor: `${currentTheme.primaryColor}2E` },
  text: { maxWidth: 280, marginVertical: 12, lineHeight: 24, textAlign: 'center' },
  button: { width: '100%', maxWidth: 240 },
});
