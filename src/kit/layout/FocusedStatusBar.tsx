import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarStyle } from 'react-native';

/** A screen stays mounted under the next one, where it must leave the status bar alone. */
export function FocusedStatusBar({ barStyle }: { barStyle: StatusBarStyle }) {
  return useIsFocused() ? <StatusBar barStyle={barStyle} /> : null;
}
