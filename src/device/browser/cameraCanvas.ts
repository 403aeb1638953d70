import type { Aim, Picture, PictureOptions } from '../phone/camera/cameraTypes';

// Makes the pictures in a browser that a camera takes on a phone.

interface Size {
  width: number;
  height: number;
}

/** `draw` uses the units of `size`. The picture is then scaled to `width`. */
function pictureOf(size: Size, { width, quality }: PictureOptions, draw: (pen: CanvasRenderingContext2D) => void) {
  const scale = width / size.width;
  const height = Math.round(size.height * scale);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser cannot draw a picture');
  pen.imageSmoothingQuality = 'high';
  pen.scale(scale, scale);
  draw(pen);
  const uri = canvas.toDataURL('image/jpeg', quality);
  return { uri, width, height, base64: uri.slice(uri.indexOf(',') + 1) } satisfies Picture;
}

/** Gives the picture a background. Without one, its transparent parts would turn black. */
function cover(pen: CanvasRenderingContext2D, { width, height }: Size, colour: string) {
  pen.fillStyle = colour;
  pen.fillRect(0, 0, width, height);
}

export async function pictureOfFile(file: Blob, options: PictureOptions) {
  const image = await createImageBitmap(file);
  // Enlarging the picture would add no detail.
  const width = Math.min(options.width, image.width);
  return pictureOf(image, { ...options, width }, pen => {
    cover(pen, image, 'white');
    pen.drawImage(image, 0, 0);
  });
}

/** Cuts the largest square out of the picture's middle. */
export async function squareOfFile(file: Blob, options: PictureOptions) {
  const image = await createImageBitmap(file);
  const side = Math.min(image.width, image.height);
  return pictureOf({ width: side, height: side }, options, pen => {
    cover(pen, image, 'white');
    pen.drawImage(image, (side - image.width) / 2, (side - image.height) / 2);
  });
}

interface Scene {
  view: Size;
  background: string;
  aim: Aim;
  /** The address of the picture that is held at the aim. */
  subject: string;
}

/** Draws what the preview's camera shows: the subject as wide as the aim, and centred on it. */
export async function pictureOfScene({ view, background, aim, subject }: Scene, options: PictureOptions) {
  const image = await createImageBitmap(await (await fetch(subject)).blob());
  const height = (aim.width * image.height) / image.width;
  return pictureOf(view, options, pen => {
    cover(pen, view, background);
    pen.drawImage(image, aim.x, aim.y + (aim.height - height) / 2, aim.width, height);
  });
}
