import { useWindowDimensions } from 'react-native';

const WIDE_WINDOW = 1000;

/** The app's share of the window: all of it, or the middle half of a wide one. Screens ask this, never the window. */
export function useFrame() {
  const { width, height } = useWindowDimensions();
  const isWide = width > WIDE_WINDOW;
  return { isWide, width: isWide ? width / 2 : width, height };
}
