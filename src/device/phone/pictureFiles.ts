import { recordedOnly } from '../standIns/standIns';

/** Deletes the copies that camera, cutter and photo picker leave on a phone. In a browser, pictures are no files. */
export interface PictureFiles {
  /** Deletes one picture. Call it as soon as the picture has been read. Never throws. */
  delete: (address: string) => void;
  /** Deletes all pictures, including those that the app didn't come to read. Never throws. */
  deleteAll: () => void;
}

const deleted = recordedOnly('pictureFiles.delete');

export const pictureFiles: PictureFiles = {
  // The address isn't recorded, since in a browser it contains the picture itself.
  delete: () => deleted(),
  deleteAll: recordedOnly('pictureFiles.deleteAll'),
};
