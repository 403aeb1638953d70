import { photoFormat } from './photoFormat';
import { recordCall } from './preview';

export interface PhotoFile {
  /** An address that an image can show. */
  path: string;
  mime: string;
}

export interface PhotoOptions {
  /** Stands above the picture while it is moved and scaled. */
  cropperTitle?: string;
}

/** A square photo, or null when the customer cancelled. */
export interface Photo {
  take: (options?: PhotoOptions) => Promise<PhotoFile | null>;
  pick: (options?: PhotoOptions) => Promise<PhotoFile | null>;
}

function chooseFile(fromCamera: boolean) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', hidden: true });
  if (fromCamera) input.setAttribute('capture', 'user');
  // Safari tells an input nothing unless it stands in the page.
  document.body.append(input);
  return new Promise<File | undefined>(resolve => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}

async function cutToSquare(file: File): Promise<PhotoFile> {
  const { side, quality } = photoFormat;
  const picture = await createImageBitmap(file);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot cut a picture');
  const scale = side / Math.min(picture.width, picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  // What is transparent would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, side, side);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, (side - width) / 2, (side - height) / 2, width, height);
  const mime = 'image/jpeg';
  return { path: canvas.toDataURL(mime, quality), mime };
}

async function choosePhoto(fromCamera: boolean) {
  const file = await chooseFile(fromCamera);
  return file ? cutToSquare(file) : null;
}

export const photo: Photo = {
  take: async () => recordCall('photo.take', [], () => choosePhoto(true)),
  pick: async () => recordCall('photo.pick', [], () => choosePhoto(false)),
};
