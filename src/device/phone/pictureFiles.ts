import { recordedOnly } from '../standIns/standIns';

/** The copies that the camera, the cutter and the photo picker leave on a phone. A browser's pictures are no files. */
export interface PictureFiles {
  /** To be called as soon as the picture has been read. Never fails. */
  delete: (address: string) => void;
  /** Those of pictures that nobody came to read, too. Never fails. */
  deleteAll: () => void;
}

const deleted = recordedOnly('pictureFiles.delete');

export const pictureFiles: PictureFiles = {
  // The address isn't recorded: here it holds the picture itself.
  delete: () => deleted(),
  deleteAll: recordedOnly('pictureFiles.deleteAll'),
};
