import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { FocusedStatusBar } from '@/kit/layout/FocusedStatusBar';
import { useThemeColors } from '@/kit/theme/ThemeColors';

import { InReachWhileInFront } from './InReachWhileInFront';
import type { StackRow } from './routes';

/** Wraps every route of a stack and sets its status bar. A page with another one draws its own `FocusedStatusBar`. */
export function PageFrame({ row, children }: PropsWithChildren<{ row: StackRow }>) {
  const hasDarkTop = useThemeColors().dark || row.whiteHeader;
  return (
    <InReachWhileInFront style={styles.fill}>
      {!row.navigator && (
        <FocusedStatusBar barStyle={hasDarkTop ? currentTheme.signUpStatusBarStyle : 'dark-content'} />
      )}
      {children}
    </InReachWhileInFront>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
