import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { AllowancePlaceholder } from './AllowanceRow';

export const ROW_GAP = 16;

export function AllowanceList({ label, children }: PropsWithChildren<{ label: string }>) {
  return (
    <View role="list" aria-label={label} style={styles.list}>
      {children}
    </View>
  );
}

/** Has three rows, as most plans have data, calls and texts. */
export function AllowanceListPlaceholder() {
  return (
    <View style={styles.list}>
      <AllowancePlaceholder />
      <AllowancePlaceholder />
      <AllowancePlaceholder />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: ROW_GAP } });
