import { recordCall } from '../standIns/preview';
import { httpContent, type CloudContent } from './cloudOverHttp';

export const cloudContent: CloudContent = {
  collection: async name => recordCall('cloudContent.collection', [name], () => httpContent.collection(name)),
};
