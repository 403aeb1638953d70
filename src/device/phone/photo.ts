import { squareOfFile } from '../browser/cameraCanvas';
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
  const { uri } = await squareOfFile(file, { width: side, quality });
  return { path: uri, mime: 'image/jpeg' };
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
