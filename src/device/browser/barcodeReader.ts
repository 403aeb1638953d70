import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import library from 'zxing-wasm/reader/zxing_reader.wasm';

// Otherwise the library would load this file from its makers' host.
prepareZXingModule({ overrides: { locateFile: () => library } });

/** The longest side of the picture that is read, in pixels. A larger picture only takes longer. */
const LONGEST_SIDE = 2400;

/**
 * The angles at which the photo is tried, in degrees. Quarter turns are not needed: the reader recognises them itself,
 * and bars that lean by a few degrees.
 */
const TURNS = [0, 15, -15, 30, -30, 45];

function turned(photo: ImageBitmap, degrees: number) {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(photo.width, photo.height));
  const [width, height] = [photo.width * scale, photo.height * scale];
  const angle = (degrees * Math.PI) / 180;
  const [across, along] = [Math.abs(Math.sin(angle)), Math.cos(angle)];
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(width * along + height * across);
  canvas.height = Math.ceil(width * across + height * along);
  const pen = canvas.getContext('2d', { willReadFrequently: true });
  if (!pen) throw new Error('This browser cannot turn a picture');
  // Without a background, transparent parts would turn black.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.translate(canvas.width / 2, canvas.height / 2);
  pen.rotate(angle);
  pen.drawImage(photo, -width / 2, -height / 2, width, height);
  return pen.getImageData(0, 0, canvas.width, canvas.height);
}

export async function readPhoto(file: Blob) {
  const photo = await createImageBitmap(file);
  for (const degrees of TURNS) {
    const found = await readBarcodes(turned(photo, degrees), { formats: ['Code128'] });
    if (found.length > 0) return found.map(({ text }) => text);
  }
  return [];
}
