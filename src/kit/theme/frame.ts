import { useWindowDimensions } from 'react-native';

const WIDE_WINDOW = 1000;

/** Returns the size of the app's frame: the window, or the middle half of a wide one. Screens use only this size. */
export function useFrame() {
  const { width, height } = useWindowDimensions();
  const isWide = width > WIDE_WINDOW;
  return { isWide, width: isWide ? width / 2 : width, height };
}
