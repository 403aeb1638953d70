interface Size {
  width: number;
  height: number;
}

interface Area extends Size {
  x: number;
  y: number;
}

/** The sensor delivers its pictures in landscape. A phone that is held upright turns them by a quarter. */
const SENSOR = { width: 4032, height: 3024 };

const turned = ({ width, height }: Size): Size => ({ width: height, height: width });

/** Does what Apple's `AVMakeRect` does: returns the largest area of these proportions, in the middle of `whole`. */
function largestIn(whole: Size, { width, height }: Size): Area {
  const scale = Math.min(whole.width / width, whole.height / height);
  const [w, h] = [width * scale, height * scale];
  return { x: (whole.width - w) / 2, y: (whole.height - h) / 2, width: w, height: h };
}

/**
 * Works out the photo that expo-camera takes, scaled to `width` pixels, and where a part of its view lies in that photo.
 * Both systems fill the view with the middle of the sensor's picture. On an iPhone `CameraPhotoCapture.swift` cuts the
 * photo to the view's proportions. Android keeps the whole picture.
 */
export function photoOf(os: 'ios' | 'android', view: Size, width: number) {
  const upright = turned(SENSOR);
  const shown = largestIn(upright, view);
  const cut = os === 'ios' ? largestIn(SENSOR, turned(view)) : { x: 0, y: 0, ...SENSOR };
  const kept = { x: cut.y, y: cut.x, ...turned(cut) };
  const scale = width / kept.width;
  const pixels = shown.width / view.width;
  return {
    photo: { width, height: Math.round(kept.height * scale) },
    placeOf: (part: Area): Area => ({
      x: (shown.x + part.x * pixels - kept.x) * scale,
      y: (shown.y + part.y * pixels - kept.y) * scale,
      width: part.width * pixels * scale,
      height: part.height * pixels * scale,
    }),
  };
}
