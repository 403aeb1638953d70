import { Dimensions } from 'react-native';

const REFERENCE_WIDTH = 375;
const SMALLEST_TEXT = 10;
const BODY_TEXT = 14;
const NARROW_BODY_TEXT = 13;

// Read only once: style sheets are created when their modules load, and later sizes must match them.
const windowWidth = Dimensions.get('window').width;

/** Shrinks a size on windows narrower than the design's. A `factor` below 1 shrinks it faster. */
export function SIZE(size: number, type?: 'text', factor = 1): number {
  if (windowWidth >= REFERENCE_WIDTH) return size;
  const scaled = (windowWidth / REFERENCE_WIDTH) * size * factor;
  if (type !== 'text') return scaled;
  if (scaled < SMALLEST_TEXT) return SMALLEST_TEXT;
  return size === BODY_TEXT ? NARROW_BODY_TEXT : scaled;
}
