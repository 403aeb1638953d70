import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit';

interface HeaderTextProps {
  /** While this is undefined, a bar of `expectedWidth` is shown instead. */
  text?: string;
  expectedWidth: number;
  size: number;
  color: string;
  bold?: boolean;
  medium?: boolean;
  capitalize?: boolean;
}

/** One line of a header. It has the same height before and after its text is known. */
export function HeaderText({ text, expectedWidth, capitalize, ...look }: HeaderTextProps) {
  const lineHeight = Math.round(look.size * 1.4);
  if (text === undefined) {
    return (
      <View style={[styles.place, { height: lineHeight }]}>
        <View style={[styles.bar, { width: expectedWidth, height: look.size * 0.8, backgroundColor: look.color }]} />
      </View>
    );
  }
  return (
    <Text
      {...look}
      numberOfLines={1}
      style={[styles.text, { lineHeight, minHeight: lineHeight }, capitalize && styles.capitalized]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'center' },
  bar: { borderRadius: 8, opacity: 0.25 },
  text: { flexShrink: 1 },
  capitalized: { textTransform: 'capitalize' },
});
