import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { brandTextColor, EmphasizedSubText, IconRound, SIZE, Text, useThemeColors, type GlyphName } from '@/kit';

interface RequiredItemProps {
  number: string;
  title?: string;
  /** Replaces the title. */
  emphasizedSubText?: string;
  icon: GlyphName;
  /** Leaves out the line to the next row. For the last row. */
  noLine?: boolean;
}

/** A numbered step of a flow's introduction. */
export function RequiredItem({ number, title, emphasizedSubText, icon, noLine }: RequiredItemProps) {
  const { dark, colors } = useThemeColors();
  return (
    <View style={styles.row}>
      <Text bold size={28} color={brandTextColor(dark)}>
        {number}
      </Text>
      {emphasizedSubText ? (
        <EmphasizedSubText size={12} text={emphasizedSubText} style={styles.text} />
      ) : (
        <Text bold style={styles.text}>
          {title}
        </Text>
      )}
      {!noLine && <View style={styles.connector} />}
      <IconRound
        name={icon}
        size={25}
        bgSize={52}
        bgColor={dark ? currentTheme.gray.navy : currentTheme.primaryColor}
        style={[styles.glyph, { borderColor: colors.card }]}
      />
    </View>
  );
}

const GAP = SIZE(15);

const styles = StyleSheet.create({
  row: {
    minHeight: SIZE(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginVertical: GAP,
    paddingVertical: 8,
    paddingStart: 14,
    paddingEnd: SIZE(52),
    borderWidth: 1,
    borderColor: currentTheme.primaryColor,
    borderRadius: SIZE(10),
  },
  text: { flex: 1 },
  connector: {
    position: 'absolute',
    bottom: -(2 * GAP + 1),
    start: 23,
    width: 1,
    height: 2 * GAP + 1,
    backgroundColor: currentTheme.primaryColor,
  },
  glyph: { position: 'absolute', top: -20, end: -8, borderWidth: 2 },
});
