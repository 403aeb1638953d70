import { deleteObject, getDownloadURL, getStorage, putFile, ref } from '@react-native-firebase/storage';

import { httpFiles, type CloudFiles } from './cloudOverHttp';
import { vendors } from './vendors';

const file = (name: string) => ref(getStorage(), name);

const vendorFiles: CloudFiles = {
  // The operator leaves photos off by deleting the bucket from the service file.
  isPresent: () => Boolean(getStorage().app.options.storageBucket),
  address: async name => getDownloadURL(file(name)),
  put: async (name, { path, mime }) => void (await putFile(file(name), path, { contentType: mime })),
  async delete(name) {
    try {
      await deleteObject(file(name));
    } catch (error) {
      const isGone = error instanceof Error && 'code' in error && error.code === 'storage/object-not-found';
      if (!isGone) throw error;
    }
  },
};

const files = () => (vendors.hasCloud() ? vendorFiles : httpFiles);

export const cloudFiles: CloudFiles = {
  isPresent: () => files().isPresent(),
  address: name => files().address(name),
  put: (name, photo) => files().put(name, photo),
  delete: name => files().delete(name),
};
