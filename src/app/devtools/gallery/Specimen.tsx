import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit';

interface SpecimenProps {
  /** The component's name, or what is special about this state of it. */
  legend: string;
  /** Lays the children side by side, wrapping. */
  row?: boolean;
  /** The legend's heading level. */
  level?: number;
}

export function Specimen({ legend, row, level = 3, children }: PropsWithChildren<SpecimenProps>) {
  return (
    <View style={styles.specimen}>
      <Text role="heading" aria-level={level} size={12} bold primary>
        {legend}
      </Text>
      <View style={[styles.samples, row && styles.row]}>{children}</View>
    </View>
  );
}

/** The handler of samples that do nothing. Without a handler they couldn't be pressed. */
export const doNothing = () => undefined;

const styles = StyleSheet.create({
  specimen: { gap: 8 },
  samples: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
