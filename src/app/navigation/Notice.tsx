import { Pressable, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { VelmoraText } from '@/kit/text/VelmoraText';

interface NoticeProps {
  text: string;
  actions: { label: string; onPress: () => void }[];
}

/** A page that holds one sentence and the ways on from it. */
export function Notice({ text, actions }: NoticeProps) {
  return (
    <View style={styles.page}>
      <VelmoraText gray size={16} style={styles.text}>
        {text}
      </VelmoraText>
      {actions.map(({ label, onPress }) => (
        <Pressable key={label} role="button" onPress={onPress} style={styles.button}>
          <VelmoraText bold style={styles.label}>
            {label}
          </VelmoraText>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { lineHeight: 24, textAlign: 'center' },
  button: { minWidth: 180, padding: 14, borderRadius: 24, backgroundColor: currentTheme.secondaryColor },
  label: { textAlign: 'center', color: currentTheme.white },
});
