import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { pageColumn } from '@/kit';

/** A button with no link below it keeps clear of the window's edge. */
const LONE_BUTTON = 72;

/** The buttons of a form that scrolls behind them. */
export function FormFooter({ children }: PropsWithChildren) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({
  footer: { ...pageColumn, minHeight: LONE_BUTTON, paddingVertical: 4 },
});
