import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarStyle } from 'react-native';

/** Sets the status bar only while its screen is in front: a screen stays mounted under the next one. */
export function FocusedStatusBar({ barStyle }: { barStyle: StatusBarStyle }) {
  return useIsFocused() ? <StatusBar barStyle={barStyle} /> : null;
}
