import { recordCall } from '../standIns/preview';
import { httpContent } from './cloudOverHttp';

export interface ContentEntry {
  readonly id: string;
  readonly [field: string]: unknown;
}

export interface CloudContent {
  /** The entries by ascending `order`. */
  collection: (name: string) => Promise<ContentEntry[]>;
}

export const cloudContent: CloudContent = {
  collection: async name => recordCall('cloudContent.collection', [name], () => httpContent.collection(name)),
};
