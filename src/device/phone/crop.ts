import { recordCall } from '../standIns/preview';
import type { Picture } from './camera/cameraTypes';
import { insideOf, type CropArea } from './cropArea';

/** Cuts a rectangle out of a picture. Returns it as a PNG in base64, without line breaks. */
export type Crop = (picture: Pick<Picture, 'uri' | 'width' | 'height'>, area: CropArea) => Promise<string>;

const cut: Crop = async (picture, area) => {
  const { x, y, width, height } = insideOf(picture, area);
  const image = await createImageBitmap(await (await fetch(picture.uri)).blob());
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser cannot cut a picture');
  pen.drawImage(image, -x, -y);
  const uri = canvas.toDataURL('image/png');
  return uri.slice(uri.indexOf(',') + 1);
};

// Only the rectangle is recorded, since the picture may show the customer's identity card.
export const crop: Crop = async (picture, area) => recordCall('crop', [area], () => cut(picture, area));
