import { currentTheme } from '@/config/themes';
import type { Aim } from '@/device/phone/camera/cameraTypes';
import type { CropArea } from '@/device/phone/cropArea';
import { heightPerWidth } from '@/services/format/imageSize';

interface Size {
  width: number;
  height: number;
}

const CARD_PROPORTIONS = 1.585;
const SIDE_BAND = 36;
/** The space above and below the frame, for its corner marks. */
const FRAME_MARGIN = 24;
/** The height of the other elements on the selfie page: header, progress bar, hints and button. */
const ROOM_AROUND_MASK = 380;
const MIB = 1024 * 1024;

const inWholePoints = ({ x, y, width, height }: Aim): Aim => ({
  x: Math.round(x),
  y: Math.round(y),
  width: Math.round(width),
  height: Math.round(height),
});

/** Returns the height that the document's frame needs, including its margins. */
export const documentRoomHeight = (width: number) => (width - 30) / CARD_PROPORTIONS + 2 * FRAME_MARGIN;

/** Places the document's frame in the middle of an area. If the area is too low, the frame shrinks in proportion. */
export function documentFrameIn(room: Aim): Aim {
  const fullHeight = documentRoomHeight(room.width) - 2 * FRAME_MARGIN;
  const scale = Math.min(1, (room.height - 2 * FRAME_MARGIN) / fullHeight);
  const [width, height] = [(room.width - 2 * SIDE_BAND) * scale, fullHeight * scale];
  return inWholePoints({ x: (room.width - width) / 2, y: room.y + (room.height - height) / 2, width, height });
}

/**
 * Returns the part of the photo that holds the document's frame. The camera's view shows the middle of the photo: on an
 * iPhone the photo ends where the view does, while Android's photo goes on beyond it.
 */
export function documentCropArea(photo: Size, view: Size, frame: Aim): CropArea {
  const scale = Math.min(photo.width / view.width, photo.height / view.height);
  // On the largest iPhones the frame is a few pixels higher than 600.
  const width = Math.max(900, Math.ceil(frame.width * scale));
  const height = Math.max(600, Math.ceil(frame.height * scale));
  return {
    x: (photo.width - width) / 2 + (frame.x + frame.width / 2 - view.width / 2) * scale,
    y: (photo.height - height) / 2 + (frame.y + frame.height / 2 - view.height / 2) * scale,
    width,
    height,
  };
}

/** As wide as the window, unless that leaves no room for the rest of the page. */
export function selfieMaskSize(window: Size): Size {
  const proportions = heightPerWidth(currentTheme.selfieMaskImage);
  const height = Math.max(0, Math.min(window.width * proportions, window.height - ROOM_AROUND_MASK));
  return { width: Math.round(height / proportions), height: Math.round(height) };
}

/** Places the three pictures of the selfie page in an area, from its top. */
export function selfiePicturesIn(room: Aim, size: Size) {
  const mask = inWholePoints({ ...size, x: (room.width - size.width) / 2, y: room.y });
  const proportions = heightPerWidth(currentTheme.selfieMaskOutlineImage);
  const spare = mask.height - 0.65 * mask.width * proportions;
  const onMask = (widthShare: number, spareShare: number): Aim => ({
    x: mask.x + (mask.width * (1 - widthShare)) / 2,
    y: mask.y + spare * spareShare,
    width: mask.width * widthShare,
    height: mask.width * widthShare * proportions,
  });
  return { mask, outline: onMask(0.65, 0.45), corners: onMask(0.75, 0.25) };
}

/** Computes the size from the length of the text, because decoding megabytes would block the app. */
function bytesIn(base64: string) {
  const padding = base64.endsWith('==') ? 2 : Number(base64.endsWith('='));
  return Math.floor(((base64.length - padding) * 3) / 4);
}

export const isDocumentTooLarge = (base64: string) => bytesIn(base64) > 20 * MIB;
export const isSelfieTooLarge = (base64: string) => bytesIn(base64) > 3 * MIB;
