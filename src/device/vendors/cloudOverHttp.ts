import { AppConfig } from '@/config';

import type { PhotoFile } from '../phone/photo';
import { abortAfter, PATIENCE } from '../timeLimit';

// Content and files from a plain web server. Browsers use it, and phone builds without the cloud vendor's settings.

interface ContentEntry {
  readonly id: string;
  readonly [field: string]: unknown;
}

export interface CloudContent {
  /** Returns the entries, sorted by `order`. */
  collection: (name: string) => Promise<ContentEntry[]>;
}

export interface CloudFiles {
  /** Whether this build has a server for files. */
  isPresent: () => boolean;
  /** Returns the file's web address. Rejects if there is no such file. */
  address: (name: string) => Promise<string>;
  put: (name: string, file: PhotoFile) => Promise<void>;
  delete: (name: string) => Promise<void>;
}

function addressOf(root: string | undefined, name: string) {
  if (!root) throw new Error('This build has no address for the cloud service');
  return `${root}/${name.split('/').map(encodeURIComponent).join('/')}`;
}

const send = (url: string, request?: RequestInit) =>
  abortAfter(PATIENCE, async signal => {
    const response = await fetch(url, { ...request, signal });
    // If the file no longer exists, it counts as deleted.
    const isGone = request?.method === 'DELETE' && response.status === 404;
    if (!response.ok && !isGone) throw new Error(`The cloud service answered ${response.status}`);
    return response.text();
  });

const isEntry = (value: unknown): value is ContentEntry =>
  typeof value === 'object' && value !== null && 'id' in value && typeof value.id === 'string';

export const httpContent: CloudContent = {
  async collection(name) {
    const body: unknown = JSON.parse(await send(addressOf(AppConfig.CLOUD_CONTENT_URL, name)));
    if (!Array.isArray(body)) throw new Error(`The collection "${name}" is not a list`);
    return body.filter(isEntry).sort((one, other) => Number(one.order) - Number(other.order));
  },
};

const fileAddress = (name: string) => addressOf(AppConfig.PHOTO_STORE_URL, name);

export const httpFiles: CloudFiles = {
  isPresent: () => Boolean(AppConfig.PHOTO_STORE_URL),
  async address(name) {
    await send(fileAddress(name), { method: 'HEAD' });
    // The time makes each address new. Otherwise the app would go on showing the old picture after an upload.
    return `${fileAddress(name)}?at=${Date.now()}`;
  },
  async put(name, { path, mime }) {
    const url = fileAddress(name);
    const body = await (await fetch(path)).arrayBuffer();
    await send(url, { method: 'PUT', headers: { 'Content-Type': mime }, body });
  },
  async delete(name) {
    await send(fileAddress(name), { method: 'DELETE' });
  },
};
