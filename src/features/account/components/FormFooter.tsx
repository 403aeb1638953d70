import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { pageColumn, SIZE } from '@/kit';

/** The least height of the footer. It puts a single button at the same place as on a `FooterPage`. */
const LONE_BUTTON = SIZE(50) + 20;

/** The buttons of a long form. They stay visible while the form scrolls behind them. */
export function FormFooter({ children }: PropsWithChildren) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({
  footer: { ...pageColumn, minHeight: LONE_BUTTON, paddingVertical: 4 },
});
