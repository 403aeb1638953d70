import { useWindowDimensions } from 'react-native';

import { platform } from '@/config/platform';

const WIDE_WINDOW = 1000;

/** Returns the size of the app's frame: the window, or the middle half of a wide one. Screens use only this size. */
export function useFrame() {
  const { width, height: visibleHeight } = useWindowDimensions();
  // In a browser, React Native subtracts the keyboard of an iPhone. A page drawn for so little room would move the field
  // that the customer has tapped.
  const height = platform.isBrowser ? document.documentElement.clientHeight : visibleHeight;
  const isWide = width > WIDE_WINDOW;
  return { isWide, width: isWide ? width / 2 : width, height };
}
