import { StyleSheet, View } from 'react-native';

import { Heading, IconRound, Text, useThemeColors } from '@/kit';

/** Says in the middle of its box that there is nothing for a country. */
export function Unavailable({ title, text }: { title: string; text: string }) {
  const { colors } = useThemeColors();
  return (
    <View role="status" style={styles.notice}>
      <IconRound name="wrong" size={36} bgSize={68} bgColor={colors.textLightGray} />
      <Heading size={20} textAlign="center">
        {title}
      </Heading>
      <Text gray size={15} textAlign="center" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 16 },
  text: { maxWidth: 280, lineHeight: 21 },
});
