import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { pageColumn, SIZE } from '@/kit';

/** A button with no link below it stands where a `FooterPage` has it. */
const LONE_BUTTON = SIZE(50) + 20;

/** The buttons of a form that scrolls behind them. */
export function FormFooter({ children }: PropsWithChildren) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({
  footer: { ...pageColumn, minHeight: LONE_BUTTON, paddingVertical: 4 },
});
