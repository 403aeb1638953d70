import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { Crop } from './crop';
import { insideOf } from './cropArea';
import { pictureFiles } from './pictureFiles';

export const crop: Crop = async (picture, area) => {
  const { x: originX, y: originY, width, height } = insideOf(picture, area);
  const image = await ImageManipulator.manipulate(picture.uri).crop({ originX, originY, width, height }).renderAsync();
  const { base64, uri } = await image.saveAsync({ format: SaveFormat.PNG, base64: true });
  pictureFiles.delete(uri);
  if (!base64) throw new Error('The cut picture has no content');
  return base64.replaceAll('\n', '');
};
