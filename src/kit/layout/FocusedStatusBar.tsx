import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarStyle } from 'react-native';

import { useToastRoom } from '../modals/BelowToast';

/** Sets the status bar only while its screen is in front: a screen stays mounted under the next one. */
export function FocusedStatusBar({ barStyle }: { barStyle: StatusBarStyle }) {
  // A toast also lies behind the status bar, and is light in both modes.
  const hasToast = useToastRoom() > 0;
  return useIsFocused() ? <StatusBar barStyle={hasToast ? 'dark-content' : barStyle} /> : null;
}
