import { StyleSheet, View } from 'react-native';

import { Heading, IconRound, Text, useThemeColors } from '@/kit';

/** Stands in the middle of a page that has nothing to list. */
export function EmptyNotice({ title, text }: { title: string; text: string }) {
  const { colors } = useThemeColors();
  return (
    <View style={styles.notice}>
      <IconRound name="wrong" size={44} bgSize={84} bgColor={colors.textLightGray} style={styles.glyph} />
      <Heading size={18} textAlign="center">
        {title}
      </Heading>
      <Text gray textAlign="center" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 32 },
  glyph: { marginBottom: 12 },
  text: { maxWidth: 300, lineHeight: 21 },
});
