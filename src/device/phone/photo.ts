import { chooseFile } from '../browser/chooseFile';
import { recordCall } from '../standIns/preview';
import { photoFormat } from './photoFormat';

export interface PhotoFile {
  /** An address that an image can show. */
  path: string;
  mime: string;
}

/** The header above the picture while the customer moves and scales it. Only Android uses its colours. */
export interface CropperHeader {
  title: string;
  color: string;
  textColor: string;
  isDark: boolean;
}

/** Each returns a photo, or null if the customer cancels. `take` and `pick` cut a small square out of it. */
export interface Photo {
  take: (header: CropperHeader) => Promise<PhotoFile | null>;
  pick: (header: CropperHeader) => Promise<PhotoFile | null>;
  pickWhole: () => Promise<PhotoFile | null>;
}

async function cutToSquare(file: File): Promise<PhotoFile> {
  const { side, quality } = photoFormat;
  const picture = await createImageBitmap(file);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot cut a picture');
  const scale = side / Math.min(picture.width, picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  // Without a background, transparent parts would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, side, side);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, (side - width) / 2, (side - height) / 2, width, height);
  const mime = 'image/jpeg';
  return { path: canvas.toDataURL(mime, quality), mime };
}

async function choosePhoto(fromCamera: boolean) {
  const file = await chooseFile(fromCamera ? 'user' : undefined);
  return file ? cutToSquare(file) : null;
}

async function chooseWholePhoto() {
  const file = await chooseFile();
  return file ? { path: URL.createObjectURL(file), mime: file.type } : null;
}

export const photo: Photo = {
  take: async () => recordCall('photo.take', [], () => choosePhoto(true)),
  pick: async () => recordCall('photo.pick', [], () => choosePhoto(false)),
  pickWhole: async () => recordCall('photo.pickWhole', [], chooseWholePhoto),
};
