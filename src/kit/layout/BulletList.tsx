import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';
import { BulletPoint } from './BulletPoint';

interface BulletListProps {
  /** Each point is a text, or a text component with a link in it. */
  points: readonly ReactNode[];
  style?: StyleProp<ViewStyle>;
}

/** Draws notes, rules or terms as a list of bullets. */
export function BulletList({ points, style }: BulletListProps) {
  const { colors } = useThemeColors();
  return (
    <View role="list" style={[styles.list, style]}>
      {points.map((point, position) => (
        <View key={position} role="listitem">
          <BulletPoint
            text={point}
            containerStyle={styles.point}
            textStyle={[styles.text, { color: colors.textGray }]}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: 8 },
  point: { marginBottom: 0 },
  text: { lineHeight: 20 },
});
