import { Pressable, StyleSheet, Text, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { useThemeColors } from '@/kit/theme/ThemeColors';

interface NoticeProps {
  text: string;
  actions: { label: string; onPress: () => void }[];
}

/** A page that holds one sentence and the ways on from it. */
export function Notice({ text, actions }: NoticeProps) {
  const { colors } = useThemeColors();
  return (
    <View style={styles.page}>
      <Text style={[styles.text, { color: colors.textGray }]}>{text}</Text>
      {actions.map(({ label, onPress }) => (
        <Pressable key={label} role="button" onPress={onPress} style={styles.button}>
          <Text style={styles.label}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { fontFamily: currentTheme.fontFamily, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  button: { minWidth: 180, padding: 14, borderRadius: 24, backgroundColor: currentTheme.secondaryColor },
  label: { fontFamily: currentTheme.fontFamily, fontWeight: 'bold', textAlign: 'center', color: currentTheme.white },
});
