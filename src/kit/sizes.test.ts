/*
 * Checks `SIZE` on several window widths. The module reads the width while it loads, so each case
 * loads it afresh in an isolated registry, after `Dimensions.get` has been replaced there.
 */
import type { Dimensions as ReactNativeDimensions } from 'react-native';

import type * as Sizes from './sizes';

// On 260 points, a text of 14 scales to 9.7067, so the minimum of 10 applies before the fixed 13
// can.
it.each([
  [320, 20, undefined, 1, 17.0667],
  [320, 20, undefined, 0.8, 13.6533],
  [320, 14, undefined, 1, 11.9467],
  [320, 12, 'text', 1, 10.24],
  [320, 10, 'text', 1, 10],
  [320, 14, 'text', 1, 13],
  [360, 14, 'text', 1, 13],
  [260, 14, 'text', 1, 10],
  [375, 20, undefined, 0.8, 20],
  [375, 8, 'text', 1, 8],
] as const)('on a window of %d points, SIZE(%d, %s, %d) is %d', (width, size, type, factor, points) => {
  jest.isolateModules(() => {
    const { Dimensions } = jest.requireActual<{ Dimensions: typeof ReactNativeDimensions }>('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 700, scale: 1, fontScale: 1 });
    const { SIZE } = jest.requireActual<typeof Sizes>('./sizes');
    expect(SIZE(size, type, factor)).toBeCloseTo(points, 3);
  });
});
