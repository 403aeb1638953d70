import { StyleSheet, View } from 'react-native';

import { BulletPoint, Text, useThemeColors } from '@/kit';

/** Shows a title, and below it a bullet for each line of the text. */
export function TwoColumnsList({ title, text }: { title: string; text: string }) {
  const { colors } = useThemeColors();
  return (
    <View>
      <Text bold size={12} mb={6}>
        {title}
      </Text>
      {text.split('\n').map((line, position) => (
        <BulletPoint
          key={position}
          text={line}
          textStyle={styles.line}
          bulletPointStyle={[styles.bullet, { color: colors.text }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ line: { fontSize: 10, lineHeight: 15 }, bullet: { marginTop: 5 } });
