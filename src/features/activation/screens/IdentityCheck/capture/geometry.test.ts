import { platform } from '@/config/platform';
import { insideOf } from '@/device/phone/cropArea';

import { documentCropArea, documentFrameIn, isDocumentTooLarge, isSelfieTooLarge } from './geometry';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', 420],
  ['android', 380],
] as const)('on %s the cut begins at the height %d', (os, y) => {
  jest.replaceProperty(platform, 'os', os);
  const area = documentCropArea({ width: 1024, height: 2000 }, { width: 512, height: 800 }, { x: 36, y: 200 });
  expect(area).toEqual({ x: 42, y, width: 900, height: 600 });
});

test.each([
  ['inside', [1024, 2000], [42.4, 380], [42, 380, 900, 600]],
  ['above and left of the photo', [1024, 2000], [-30, -50], [0, 0, 900, 600]],
  ['below and right of it', [1024, 768], [200, 400], [124, 168, 900, 600]],
  ['higher than it', [1024, 500], [10, 100], [10, 0, 900, 500]],
] as const)('an area %s', (_, [width, height], [x, y], expected) => {
  expect(Object.values(insideOf({ width, height }, { x, y, width: 900, height: 600 }))).toEqual(expected);
});

test('the frame leaves a band on each side, and shrinks in a low room without changing its shape', () => {
  expect(documentFrameIn({ x: 0, y: 100, width: 347, height: 400 })).toEqual({
    x: 36,
    y: 200,
    width: 275,
    height: 200,
  });
  expect(documentFrameIn({ x: 0, y: 100, width: 347, height: 148 })).toEqual({
    x: 105,
    y: 124,
    width: 138,
    height: 100,
  });
});

test.each([
  ['document', 20, isDocumentTooLarge],
  ['selfie', 3, isSelfieTooLarge],
])('a %s may have exactly %d MiB', (_, limit, isTooLarge) => {
  const ofBytes = (extra: number) => Buffer.alloc(limit * 1024 * 1024 + extra).toString('base64');
  expect([-1, 0, 1].map(extra => isTooLarge(ofBytes(extra)))).toEqual([false, false, true]);
});
