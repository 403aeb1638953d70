import type { PhotoFile } from '../phone/photo';
import { recordCall } from '../standIns/preview';
import { httpFiles } from './cloudOverHttp';

export interface CloudFiles {
  /** Whether the build has a place for files. */
  isPresent: () => boolean;
  /** Fails when there is no such file. */
  address: (name: string) => Promise<string>;
  put: (name: string, file: PhotoFile) => Promise<void>;
  delete: (name: string) => Promise<void>;
}

export const cloudFiles: CloudFiles = {
  isPresent: httpFiles.isPresent,
  address: async name => recordCall('cloudFiles.address', [name], () => httpFiles.address(name)),
  put: async (name, file) => recordCall('cloudFiles.put', [name, file], () => httpFiles.put(name, file)),
  delete: async name => recordCall('cloudFiles.delete', [name], () => httpFiles.delete(name)),
};
