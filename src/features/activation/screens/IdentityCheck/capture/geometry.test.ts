import { photoOf } from '@test/phone/cameraPhoto';

import { insideOf } from '@/device/phone/cropArea';

import {
  documentCropArea,
  documentFrameIn,
  documentRoomHeight,
  isDocumentTooLarge,
  isSelfieTooLarge,
} from './geometry';

// The camera's view is the window without the header. An iPad shows the app in a window of an iPhone's size.
test.each([
  ['ios', 'an iPad', 320, 416],
  ['ios', 'iPhone SE', 375, 603],
  ['ios', 'iPhone 13 mini', 375, 718],
  ['ios', 'iPhone 14', 390, 753],
  ['ios', 'iPhone 16', 393, 755],
  ['ios', 'iPhone 17 Pro', 402, 774],
  ['ios', 'iPhone 15 Plus', 430, 835],
  ['ios', 'iPhone 17 Pro Max', 440, 856],
  ['android', 'a small phone', 360, 552],
  ['android', 'a long phone', 360, 712],
  ['android', 'a large phone', 480, 952],
] as const)('on %s, %s, the whole outline is in the middle of the cut', (os, _, width, height) => {
  const { photo, placeOf } = photoOf(os, { width, height }, 1024);
  const frame = documentFrameIn({ x: 0, y: height / 5, width, height: documentRoomHeight(width) });
  const outline = placeOf(frame);
  const cut = insideOf(photo, documentCropArea(photo, { width, height }, frame));
  const margins = {
    left: outline.x - cut.x,
    right: cut.x + cut.width - outline.x - outline.width,
    top: outline.y - cut.y,
    bottom: cut.y + cut.height - outline.y - outline.height,
  };
  // The cut lies on whole pixels.
  expect(Math.min(...Object.values(margins))).toBeGreaterThan(-1);
  expect(Math.abs(margins.left - margins.right)).toBeLessThan(2);
  expect(Math.abs(margins.top - margins.bottom)).toBeLessThan(2);
  expect(cut.width).toBe(900);
  expect(cut.height - 600).toBeLessThan(5);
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
