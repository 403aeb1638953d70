import { recordCall } from '../standIns/preview';
import { httpFiles, type CloudFiles } from './cloudOverHttp';

export const cloudFiles: CloudFiles = {
  isPresent: httpFiles.isPresent,
  address: async name => recordCall('cloudFiles.address', [name], () => httpFiles.address(name)),
  put: async (name, file) => recordCall('cloudFiles.put', [name, file], () => httpFiles.put(name, file)),
  delete: async name => recordCall('cloudFiles.delete', [name], () => httpFiles.delete(name)),
};
